import { Component } from '@angular/core';

@Component({ selector: 'page-account-type', template: '' })
export class AccountTypePage {}
