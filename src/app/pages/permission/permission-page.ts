import { Component } from '@angular/core';

@Component({ selector: 'page-permission', template: '' })
export class PermissionPage {}
