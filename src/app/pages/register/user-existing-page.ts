import { Component } from '@angular/core';

@Component({ selector: 'page-user-existing', template: '' })
export class UserExistingPage {}
