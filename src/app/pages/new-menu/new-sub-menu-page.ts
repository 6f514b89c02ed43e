import { Component } from '@angular/core';

@Component({ selector: 'page-new-sub-menu', template: '' })
export class NewSubMenuPage {}
