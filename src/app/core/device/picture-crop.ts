/*
 * Lets a person pick a square of a picture and closes the dialog with the path of a JPEG, or with
 * nothing when cancelled. Dragging and arrow keys change the centre, pinching and the slider
 * change the zoom. Both are signals, from which the visible part is computed, and from that part
 * the place of the image in the frame. Saving cuts out the same part, and is possible only once
 * the image has loaded and given its size.
 */
import { Component, ElementRef, computed, inject, input, signal, viewChild } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { Size, savePicture } from './picture';

/** Widest and highest of the result; a smaller part of the picture is not blown up. */
const TARGET_SIZE = 1000;
const MAX_ZOOM = 5;
/** How far one press of an arrow key moves the picture, as a part of what is seen. */
const STEP = 0.05;
const ARROWS: Record<string, readonly [number, number]> = {
  ArrowLeft: [STEP, 0],
  ArrowRight: [-STEP, 0],
  ArrowUp: [0, STEP],
  ArrowDown: [0, -STEP],
};

/**
 * Choosing a square of a picture: the frame stands still, the picture is moved and zoomed behind it, and what is seen
 * in the frame is the result.
 */
@Component({
  selector: 'picture-crop',
  template: `
    <h1>Ajuste a foto</h1>
    <div
      class="frame"
      tabindex="0"
      role="group"
      aria-label="Foto. Arraste, ou use as setas, para mover"
      (pointerdown)="touch($event)"
      (pointermove)="drag($event)"
      (pointerup)="release($event)"
      (pointercancel)="release($event)"
      (keydown)="press($event)"
    >
      <img
        #picture
        alt=""
        draggable="false"
        [src]="path()"
        [style.width.%]="look().width"
        [style.left.%]="look().left"
        [style.top.%]="look().top"
        (load)="loaded()"
        (error)="failed.set(true)"
      />
    </div>
    @if (failed()) {
      <p role="alert">Não foi possível abrir esta foto.</p>
    }
    <label>
      Zoom
      <input type="range" min="1" [max]="maxZoom" step="0.01" [value]="zoom()" (input)="slide($event)" />
    </label>
    <button type="button" class="button" [disabled]="!size() || saving()" (click)="use()">Usar</button>
    <button type="button" class="button outlined" (click)="close()">Cancelar</button>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 16px;
      justify-content: safe center;
      height: 100%;
      overflow: auto;
      padding: calc(16px + env(safe-area-inset-top)) max(20px, 50% - 240px) calc(16px + env(safe-area-inset-bottom));
      background: var(--ion-background-color);
    }
    h1 {
      text-align: center;
    }
    .frame {
      position: relative;
      flex: none;
      align-self: center;
      /* What stands above and below it always fits too. */
      width: min(100%, max(160px, 100vh - 310px));
      aspect-ratio: 1;
      overflow: hidden;
      border-radius: var(--radius);
      background: var(--line);
      cursor: grab;
      touch-action: none;
    }
    img {
      position: absolute;
      max-width: none;
      user-select: none;
    }
    label {
      display: flex;
      align-items: center;
      gap: 16px;
    }
    input {
      flex: 1;
      height: var(--touch);
      accent-color: var(--ocean);
    }
  `,
})
export class PictureCrop {
  private readonly dialog = inject(IonModalToken);
  private readonly picture = viewChild.required<ElementRef<HTMLImageElement>>('picture');

  readonly path = input.required<string>();

  protected readonly maxZoom = MAX_ZOOM;
  protected readonly zoom = signal(1);
  protected readonly size = signal<Size | null>(null);
  protected readonly saving = signal(false);
  protected readonly failed = signal(false);
  /** The point of the picture in the middle of the frame, in its own pixels. */
  private readonly centre = signal({ x: 0, y: 0 });
  /**
   * Last known place of each pointer that is down, by its id; how many there are decides between
   * moving and zooming.
   */
  private readonly fingers = new Map<number, { x: number; y: number }>();

  /** The part of the picture that the frame shows; it never reaches beyond the picture. */
  private readonly part = computed(() => {
    // Until the image has loaded, a square of one pixel keeps the divisions below defined.
    const { width, height } = this.size() ?? { width: 1, height: 1 };
    // At zoom 1 the frame spans the shorter side. A picture of 3000 by 2000 gives a side of 2000
    // with x 500 and y 0; at zoom 2 the side is 1000, x 1000 and y 500.
    const side = Math.min(width, height) / this.zoom();
    const { x, y } = this.centre();
    return { x: within(x - side / 2, width - side), y: within(y - side / 2, height - side), side, width };
  });

  /**
   * Percentages of the frame, so the layout holds at any frame size. For a width of 3000, a side
   * of 2000 and x 500, the image is 150% wide and starts at -25%.
   */
  protected readonly look = computed(() => {
    const { x, y, side, width } = this.part();
    return { width: (width / side) * 100, left: (-x / side) * 100, top: (-y / side) * 100 };
  });

  protected loaded(): void {
    const { naturalWidth: width, naturalHeight: height } = this.picture().nativeElement;
    this.size.set({ width, height });
    this.centre.set({ x: width / 2, y: height / 2 });
  }

  protected touch(event: PointerEvent): void {
    // Moves keep coming to the frame when the finger slides out of it, and so does the release
    // that removes the entry.
    (event.currentTarget as HTMLElement).setPointerCapture(event.pointerId);
    this.fingers.set(event.pointerId, { x: event.clientX, y: event.clientY });
  }

  protected release(event: PointerEvent): void {
    this.fingers.delete(event.pointerId);
  }

  /** One finger moves the picture, two zoom it. */
  protected drag(event: PointerEvent): void {
    const from = this.fingers.get(event.pointerId);
    // A mouse also reports moves with no button down; those have no entry.
    if (!from) return;
    const to = { x: event.clientX, y: event.clientY };
    this.fingers.set(event.pointerId, to);
    const other = [...this.fingers].find(([id]) => id !== event.pointerId)?.[1];
    if (other) {
      // The zoom grows as the fingers part: from 100 to 150 pixels apart, zoom 1 becomes 1.5. The
      // lower limit of 1 prevents a division by zero when both fingers meet.
      this.setZoom((this.zoom() * distance(to, other)) / Math.max(1, distance(from, other)));
    } else {
      const frame = (event.currentTarget as HTMLElement).clientWidth;
      this.move((to.x - from.x) / frame, (to.y - from.y) / frame);
    }
  }

  protected press(event: KeyboardEvent): void {
    const arrow = ARROWS[event.key];
    if (!arrow) return;
    // Keeps the arrow from scrolling the dialog as well; other keys have returned above and keep
    // their effect.
    event.preventDefault();
    this.move(...arrow);
  }

  protected slide(event: Event): void {
    this.setZoom((event.target as HTMLInputElement).valueAsNumber);
  }

  protected async use(): Promise<void> {
    this.saving.set(true);
    try {
      const { x, y, side } = this.part();
      const target = Math.min(side, TARGET_SIZE);
      const picture = this.picture().nativeElement;
      // The picture is saved before the dialog is dismissed, so a failure to save leaves the
      // dialog open with its message and the button usable again.
      await this.close(savePicture(picture, { x, y, width: side, height: side }, { width: target, height: target }));
    } catch {
      this.failed.set(true);
      this.saving.set(false);
    }
  }

  protected async close(path?: string): Promise<void> {
    await this.dialog.dismiss(path);
  }

  /** Moves the picture by parts of the frame. */
  private move(right: number, down: number): void {
    // Starts from the part as shown, not from the stored centre, which may lie too near an edge.
    // Otherwise a drag past the edge would have to be undone before the picture moved back.
    const { x, y, side } = this.part();
    // The centre goes against the picture: moving it right by 0.05 with a side of 1000 takes the
    // centre 50 pixels left.
    this.centre.set({ x: x + side / 2 - right * side, y: y + side / 2 - down * side });
  }

  private setZoom(zoom: number): void {
    // Below 1 the frame would be larger than the picture's shorter side. Pinching can ask for any
    // value, so the limits are applied here.
    this.zoom.set(Math.min(MAX_ZOOM, Math.max(1, zoom)));
  }
}

function within(value: number, highest: number): number {
  return Math.min(highest, Math.max(0, value));
}

function distance(a: { x: number; y: number }, b: { x: number; y: number }): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
}
