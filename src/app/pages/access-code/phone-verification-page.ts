import { Component } from '@angular/core';

@Component({ selector: 'page-phone-verification', template: '' })
export class PhoneVerificationPage {}
