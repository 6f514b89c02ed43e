import { Component } from '@angular/core';

@Component({ selector: 'page-no-proposal', template: '' })
export class NoProposalPage {}
