import { Component } from '@angular/core';

@Component({ selector: 'page-user-not-found-login', template: '' })
export class UserNotFoundLoginPage {}
