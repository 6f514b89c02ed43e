import { Component } from '@angular/core';

@Component({ selector: 'page-passenger-login', template: '' })
export class PassengerLoginPage {}
