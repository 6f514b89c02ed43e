import { Component } from '@angular/core';

@Component({ selector: 'page-password-sent', template: '' })
export class PasswordSentPage {}
