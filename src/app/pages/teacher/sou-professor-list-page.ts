import { Component } from '@angular/core';

@Component({ selector: 'page-sou-professor-list', template: '' })
export class SouProfessorListPage {}
