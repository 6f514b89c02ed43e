import { Component } from '@angular/core';

@Component({ selector: 'page-sou-professor', template: '' })
export class SouProfessorPage {}
