/*
 * Runs a row of pictures as an endless animation and turns it into an ordinary scrolling row at
 * the first touch or focus. The animation shifts the inner track, while swiping scrolls the host,
 * so stopping has to turn the one position into the other. The moving signal holds the running
 * animation and also decides whether the template adds the closing copy of the first picture.
 */
import { Component, DestroyRef, ElementRef, afterNextRender, inject, input, signal, viewChild } from '@angular/core';

/**
 * Milliseconds that a picture stands still, and then takes to give way to the next.
 */
const REST = 1000;
const MOVE = 2000;

/** Pictures that pass by on their own, round and round, until the person takes over and swipes. */
@Component({
  selector: 'moving-pictures',
  host: { tabindex: '0', role: 'group', 'aria-label': 'Fotos', '(pointerdown)': 'stop()', '(focus)': 'stop()' },
  template: `
    <div #track>
      @for (picture of pictures(); track $index) {
        <img alt="" [src]="picture.img" />
      }
      <!-- The round ends on a second copy of the first picture, so that its new start is not seen. -->
      @if (moving()) {
        <img alt="" [src]="pictures()[0]?.img" />
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      width: 100%;
      overflow-x: auto;
      border-radius: var(--radius);
      scrollbar-width: none;
    }
    :host(.by-hand) {
      scroll-snap-type: x mandatory;
    }
    div {
      display: flex;
    }
    img {
      flex: none;
      width: 100%;
      aspect-ratio: 3 / 2;
      background: var(--ocean-pale);
      object-fit: cover;
      scroll-snap-align: start;
    }
  `,
})
export class MovingPictures {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');

  readonly pictures = input.required<readonly { img: string }[]>();

  protected readonly moving = signal<Animation | undefined>(undefined);

  constructor() {
    // The track must be in the document before it can be animated, and the required input can't be
    // read yet in the constructor.
    afterNextRender(() => this.start());
    inject(DestroyRef).onDestroy(() => this.moving()?.cancel());
  }

  /** The picture in sight stays in sight. */
  protected stop(): void {
    const moving = this.moving();
    // One tap can bring both a pointerdown and a focus; the second finds no animation and must not
    // move the row again.
    if (!moving) return;
    // Measured before the cancel, which takes the shift away and would make the distance useless.
    const passed = this.host.getBoundingClientRect().left - this.track().nativeElement.getBoundingClientRect().left;
    const width = this.host.clientWidth;
    moving.cancel();
    this.moving.set(undefined);
    // Goes to the nearest picture. With three pictures 300 wide, 500 passed gives 2 and scrolls to
    // 600; 800 gives 3, the copy, which the remainder turns into 0, the real first picture.
    this.host.scrollLeft = (Math.round(passed / width) % this.pictures().length) * width;
    this.host.classList.add('by-hand');
  }

  private start(): void {
    const count = this.pictures().length;
    if (count < 2 || matchMedia('(prefers-reduced-motion: reduce)').matches) {
      this.host.classList.add('by-hand');
      return;
    }
    const duration = count * (REST + MOVE);
    // A shift of 100% is the track's own width, which is also one picture's. The offset is the
    // share of the whole round, from 0 to 1.
    const at = (index: number, time: number): Keyframe => ({
      translate: `${index * -100}%`,
      offset: time / duration,
      easing: 'ease-in-out',
    });
    // Two frames with the same shift make the rest. Three pictures take 9000: the second arrives
    // at 3000, stays until 4000, and the third arrives at 6000.
    const frames = this.pictures().flatMap((_, index) => [
      at(index, index * (REST + MOVE)),
      at(index, index * (REST + MOVE) + REST),
    ]);
    // The last frame, at the full duration, shows the copy of the first picture, so the jump back
    // to the start changes nothing in sight.
    this.moving.set(
      this.track().nativeElement.animate([...frames, at(count, duration)], { duration, iterations: Infinity }),
    );
  }
}
