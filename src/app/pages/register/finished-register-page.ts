import { Component } from '@angular/core';

@Component({ selector: 'page-finished-register', template: '' })
export class FinishedRegisterPage {}
