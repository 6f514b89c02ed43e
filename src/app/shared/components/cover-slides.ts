import { Component, ElementRef, Injector, afterNextRender, inject, signal } from '@angular/core';
import { focusHeading } from '../../core/navigation/heading-focus';
import { restAsPartMoves } from '../../core/navigation/rest-after-change';

/** A cover and, one swipe further, what it is the cover of. Both are put in, each as wide as the screen. */
@Component({
  selector: 'cover-slides',
  template: '<ng-content />',
  host: { '(scroll)': 'slideChanged()' },
  styles: `
    :host {
      display: flex;
      height: 100%;
      overflow: auto hidden;
      scroll-snap-type: x mandatory;
      scrollbar-width: none;
    }
    @media (prefers-reduced-motion: no-preference) {
      :host {
        scroll-behavior: smooth;
      }
    }
  `,
})
export class CoverSlides {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly pastCover = signal(false);

  readonly turned = this.pastCover.asReadonly();

  turn(): void {
    // Below the button that was tapped there may be one that buys.
    restAsPartMoves();
    this.pastCover.set(true);
    // A page may make its second slide late, and until then there is nowhere to scroll to.
    const uncover = (): void => {
      this.scrollPastCover('auto');
      // The button that was tapped stays behind.
      focusHeading(this.host.lastElementChild as HTMLElement);
    };
    afterNextRender(uncover, { injector: this.injector });
  }

  /** For a page that comes back: while hidden it may have lost its scroll position, or the screen was turned. */
  restore(): void {
    if (this.turned()) this.scrollPastCover('instant');
  }

  /** Between the two slides, the one that was last in place counts. A page below another has no width. */
  protected slideChanged(): void {
    const { scrollLeft, clientWidth } = this.host;
    if (!clientWidth) return;
    if (scrollLeft <= 0) this.pastCover.set(false);
    else if (scrollLeft >= clientWidth - 2) this.pastCover.set(true);
  }

  private scrollPastCover(behavior: ScrollBehavior): void {
    this.host.scrollTo({ left: this.host.clientWidth, behavior });
  }
}
