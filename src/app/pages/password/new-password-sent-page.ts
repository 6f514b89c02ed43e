import { Component } from '@angular/core';

@Component({ selector: 'page-new-password-sent', template: '' })
export class NewPasswordSentPage {}
