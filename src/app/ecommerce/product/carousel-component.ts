/*
 * Reshapes a section's pictures from `endereco` to the `images` with a `url` that
 * `carousel-slider` is given, and hides the whole element if the list is empty, null or missing.
 */
import { Component, computed, input } from '@angular/core';
import { CarouselSliderComponent } from '../../shared/components/carousel-slider';

/** A section's pictures, in the app's carousel. */
@Component({
  selector: 'carousel-component',
  imports: [CarouselSliderComponent],
  template: '<carousel-slider [contentSlide]="slides()" />',
  host: { '[hidden]': '!contentSlide()?.length' },
})
export class CarouselComponent {
  readonly contentSlide = input<readonly { endereco: string }[] | null>();

  protected readonly slides = computed(() => ({
    images: this.contentSlide()?.map(({ endereco }) => ({ url: endereco })),
  }));
}
