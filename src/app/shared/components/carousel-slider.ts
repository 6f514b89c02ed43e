/*
 * Shows the server's pictures between a subtitle and further texts. Everything derives from the
 * one `contentSlide` input. With several pictures the row scrolls, and its scroll events move the
 * mark of the step slider; a single picture stands alone without either.
 */
import { Component, ElementRef, computed, input, signal, viewChild } from '@angular/core';
import { ServerMarkup } from './server-markup';
import { StepSliderComponent, slideInView } from './step-slider';

/** Pictures with their texts, as the server keeps them. All texts may hold markup. */
export interface ContentSlide {
  /**
   * Null or absent also hides the description and the list; an empty array shows them without
   * pictures. The subtitle does not depend on it.
   */
  images?: readonly { url: string; alt?: string }[] | null;
  description?: string | null;
  list?: readonly string[] | null;
  subtitle?: string | null;
  /** Where the addresses of the pictures begin. */
  urlBucket?: string | null;
}

/** Pictures to swipe through, and what there is to say about them. */
@Component({
  selector: 'carousel-slider',
  imports: [ServerMarkup, StepSliderComponent],
  template: `
    @if (contentSlide().subtitle; as subtitle) {
      <server-markup [html]="subtitle" />
    }
    @if (pictures(); as pictures) {
      @if (pictures.length > 1) {
        <div #slides class="slides" tabindex="0" role="group" aria-label="Fotos" (scroll)="changedSlide()">
          @for (picture of pictures; track $index) {
            <img loading="lazy" [src]="picture.address" [alt]="picture.alt" />
          }
        </div>
        <step-slider [indexStep]="stepSliderIndex()" [steps]="pictures.length" />
      } @else {
        @for (picture of pictures; track $index) {
          <img loading="lazy" [src]="picture.address" [alt]="picture.alt" />
        }
      }
      @if (contentSlide().description; as description) {
        <server-markup [html]="description" />
      }
      @if (contentSlide().list?.length) {
        <ul>
          @for (line of contentSlide().list; track $index) {
            <li><server-markup [html]="line" /></li>
          }
        </ul>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 12px;
      overflow-wrap: anywhere;
    }
    .slides {
      display: flex;
      overflow-x: auto;
      border-radius: var(--radius);
      scroll-snap-type: x mandatory;
      scrollbar-width: none;
    }
    img {
      flex: 0 0 100%;
      width: 100%;
      aspect-ratio: 3 / 2;
      border-radius: var(--radius);
      background: var(--ocean-pale);
      object-fit: var(--picture-fit, cover);
      scroll-snap-align: start;
      scroll-snap-stop: always;
    }
    .slides img {
      border-radius: 0;
    }
    ul {
      display: flex;
      flex-direction: column;
      gap: 8px;
      margin: 0;
      padding-inline-start: 20px;
    }
  `,
})
export class CarouselSliderComponent {
  readonly contentSlide = input.required<ContentSlide>();

  protected readonly stepSliderIndex = signal(0);
  protected readonly pictures = computed(() => {
    const { images, urlBucket } = this.contentSlide();
    return images?.map(({ url, alt }) => ({ address: (urlBucket ?? '') + url, alt: alt ?? '' }));
  });
  /**
   * Not required, because the element exists only while there is more than one picture.
   */
  private readonly slides = viewChild<ElementRef<HTMLElement>>('slides');

  /**
   * Called only by the scrolling element itself, so the query has a result here. Scroll events
   * come in quick succession, but setting the same index again notifies nobody.
   */
  protected changedSlide(): void {
    this.stepSliderIndex.set(slideInView(this.slides()!.nativeElement));
  }
}
