import { Component } from '@angular/core';

@Component({ selector: 'page-sou-professor-view', template: '' })
export class SouProfessorViewPage {}
