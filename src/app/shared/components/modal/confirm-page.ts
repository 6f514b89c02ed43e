import { Component } from '@angular/core';

@Component({ selector: 'page-confirm', template: '' })
export class ConfirmPage {}
