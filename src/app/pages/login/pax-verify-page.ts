import { Component } from '@angular/core';

@Component({ selector: 'page-pax-verify', template: '' })
export class PaxVerifyPage {}
