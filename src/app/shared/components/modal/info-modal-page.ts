import { Component } from '@angular/core';

@Component({ selector: 'page-info-modal', template: '' })
export class InfoModalPage {}
