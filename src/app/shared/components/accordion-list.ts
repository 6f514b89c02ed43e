import { Component, computed, input } from '@angular/core';
import { CarouselSliderComponent, ContentSlide } from './carousel-slider';

/** What a section of an accordion opens to: the page's own content, then the pictures. The page keeps the header. */
@Component({
  selector: 'accordion-list',
  imports: [CarouselSliderComponent],
  template: `
    <div class="expand-wrapper" [class.collapsed]="!expanded()">
      <ng-content />
      <carousel-slider [contentSlide]="contentSlide()" />
    </div>
  `,
  styles: `
    :host {
      display: block;
    }
    .collapsed {
      display: none;
    }
    carousel-slider {
      margin-top: 12px;
    }
    carousel-slider:empty {
      display: none;
    }
  `,
})
export class AccordionListComponent {
  readonly expanded = input(false);
  /** An empty list stands for no pictures. */
  readonly slides = input<ContentSlide | readonly never[]>([]);
  readonly urlBucket = input<string | null>();
  readonly subtitle = input<string | null>();

  protected readonly contentSlide = computed<ContentSlide>(() => ({
    ...this.slides(),
    urlBucket: this.urlBucket(),
    subtitle: this.subtitle(),
  }));
}
