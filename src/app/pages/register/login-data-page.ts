import { Component } from '@angular/core';

@Component({ selector: 'page-login-data', template: '' })
export class LoginDataPage {}
