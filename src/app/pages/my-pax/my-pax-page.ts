import { Component } from '@angular/core';

@Component({ selector: 'page-my-pax', template: '' })
export class MyPaxPage {}
