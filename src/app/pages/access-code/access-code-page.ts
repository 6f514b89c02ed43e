import { Component } from '@angular/core';

@Component({ selector: 'page-access-code', template: '' })
export class AccessCodePage {}
