import { Component } from '@angular/core';

@Component({ selector: 'page-menu', template: '' })
export class MenuPage {}
