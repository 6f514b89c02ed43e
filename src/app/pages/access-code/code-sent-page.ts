import { Component } from '@angular/core';

@Component({ selector: 'page-code-sent', template: '' })
export class CodeSentPage {}
