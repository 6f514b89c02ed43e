import { Component, computed, input } from '@angular/core';

/**
 * An icon of assets/icons in the colour of the text around it. Menus of the server name icons too: one that is not
 * there leaves its place empty.
 */
@Component({
  selector: 'asset-icon',
  template: '',
  host: { 'aria-hidden': 'true', '[style.--icon]': 'address()' },
  styles: `
    :host {
      display: inline-block;
      flex: none;
      width: 24px;
      height: 24px;
      background: currentColor;
      mask: var(--icon) center / contain no-repeat;
    }
  `,
})
export class AssetIcon {
  readonly name = input.required<string | undefined>();

  protected readonly address = computed(() => {
    // An address in a custom property counts from the style sheet, so it is made whole here.
    const path = `assets/icons/${encodeURIComponent(this.name() ?? '')}.svg`;
    return this.name() ? `url("${new URL(path, document.baseURI).href}")` : 'linear-gradient(transparent, transparent)';
  });
}
