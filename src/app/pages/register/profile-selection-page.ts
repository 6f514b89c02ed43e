import { Component } from '@angular/core';

@Component({ selector: 'page-profile-selection', template: '' })
export class ProfileSelectionPage {}
