import { Component } from '@angular/core';

@Component({ selector: 'page-pax-not-found', template: '' })
export class PaxNotFoundPage {}
