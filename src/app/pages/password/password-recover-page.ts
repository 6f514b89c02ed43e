import { Component } from '@angular/core';

@Component({ selector: 'page-password-recover', template: '' })
export class PasswordRecoverPage {}
