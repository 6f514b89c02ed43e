import { Component } from '@angular/core';

@Component({ selector: 'page-confirm-image', template: '' })
export class ConfirmImagePage {}
