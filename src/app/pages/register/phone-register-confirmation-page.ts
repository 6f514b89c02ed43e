import { Component } from '@angular/core';

@Component({ selector: 'page-phone-register-confirmation', template: '' })
export class PhoneRegisterConfirmationPage {}
