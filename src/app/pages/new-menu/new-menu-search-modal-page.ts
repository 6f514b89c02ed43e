import { Component } from '@angular/core';

@Component({ selector: 'page-new-menu-search-modal', template: '' })
export class NewMenuSearchModalPage {}
