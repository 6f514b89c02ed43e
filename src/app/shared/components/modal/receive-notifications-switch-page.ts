import { Component } from '@angular/core';

@Component({ selector: 'page-receive-notifications-switch', template: '' })
export class ReceiveNotificationsSwitchPage {}
