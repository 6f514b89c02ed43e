import { Component } from '@angular/core';

@Component({ selector: 'page-register-user-mail', template: '' })
export class RegisterUserMailPage {}
