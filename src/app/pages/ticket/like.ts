/*
 * Shows a title with an optional text and an optional button inside a result screen, all taken
 * from one input object; the button's tap goes home through the page stack.
 */
import { Component, inject, input } from '@angular/core';
import { PageStack } from '../../core/navigation/page-stack';
import { ResultScreen } from '../../shared/components/result-screen';

export interface LikeBody {
  title: string;
  /** Plain: it may hold a name that somebody typed. */
  text?: string;
  /**
   * Left out or empty, no button is drawn, and with it goes the only call of goTo.
   */
  btnText?: string;
}

/** Something went well, and one button leads home. */
@Component({
  selector: 'like',
  imports: [ResultScreen],
  template: `
    <result-screen [heading]="body().title">
      @if (body().text) {
        <p>{{ body().text }}</p>
      }
      @if (body().btnText) {
        <button type="button" class="button" (click)="goTo()">{{ body().btnText }}</button>
      }
    </result-screen>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class LikeComponent {
  private readonly stack = inject(PageStack);

  readonly body = input.required<LikeBody>();

  protected goTo(): void {
    void this.stack.backToHome();
  }
}
