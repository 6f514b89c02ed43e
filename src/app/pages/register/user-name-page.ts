import { Component } from '@angular/core';

@Component({ selector: 'page-user-name', template: '' })
export class UserNamePage {}
