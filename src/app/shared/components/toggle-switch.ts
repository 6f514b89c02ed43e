import { Component } from '@angular/core';

/** Gives a checkbox the look of a switch: `<input type="checkbox" toggleSwitch [formControl]="…" />` */
@Component({
  selector: 'input[toggleSwitch]',
  template: '',
  host: { role: 'switch' },
  styles: `
    :host {
      position: relative;
      flex: none;
      width: 52px;
      height: 32px;
      margin: 0;
      border-radius: 16px;
      background: var(--muted);
      appearance: none;
      cursor: pointer;
      transition: background 150ms;
    }
    :host::before {
      position: absolute;
      top: 4px;
      left: 4px;
      width: 24px;
      height: 24px;
      border-radius: 50%;
      background: var(--white);
      content: '';
      transition: translate 150ms;
    }
    :host(:checked) {
      background: var(--ocean);
    }
    :host(:checked)::before {
      translate: 20px;
    }
  `,
})
export class ToggleSwitch {}
