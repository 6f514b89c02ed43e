import { Component } from '@angular/core';

@Component({ selector: 'page-user-area', template: '' })
export class UserAreaPage {}
