/*
 * Turns a product's picture addresses into carousel slides, with the product's name as the
 * alternative text of each.
 */
import { Component, computed, input } from '@angular/core';
import { KitProduct } from '../../../core/kit/kit-records';
import { CarouselSliderComponent } from '../../../shared/components/carousel-slider';

/** A product's pictures, each shown whole. */
@Component({
  selector: 'kit-pictures',
  imports: [CarouselSliderComponent],
  template: `
    @if (slides().images.length) {
      <carousel-slider [contentSlide]="slides()" />
    }
  `,
  styles: `
    :host {
      --picture-fit: contain;
      display: contents;
    }
  `,
})
export class KitPictures {
  readonly product = input.required<KitProduct>();

  protected readonly slides = computed(() => {
    const { nome, urls } = this.product();
    // A product without urls gives an empty list, for which the template draws no carousel at all.
    return { images: (urls ?? []).map(({ url }) => ({ url, alt: nome })) };
  });
}
