import { Component } from '@angular/core';

@Component({ selector: 'page-notification', template: '' })
export class NotificationPage {}
