import { Component } from '@angular/core';

@Component({ selector: 'page-travel-selection', template: '' })
export class TravelSelectionPage {}
