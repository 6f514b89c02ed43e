import { Component } from '@angular/core';

@Component({ selector: 'page-tavrin-trip', template: '' })
export class TavrinTripPage {}
