/*
 * Draws a horizontal line, one pixel high and without margins, in the theme's line colour.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'divider-component',
  template: '<hr class="divider--bottom" />',
  styles: `
    hr {
      height: 1px;
      margin: 0;
      border: 0;
      background: var(--line);
    }
  `,
})
export class DividerComponent {}
