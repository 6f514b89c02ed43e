/*
 * Lets the user draw a signature on a canvas and hands it over as a JPEG data address. The pad is
 * created once the canvas has been rendered and gives up its listeners when the page is destroyed.
 * Confirming publishes the picture on the event bus and goes back; the contract's page listens for
 * it and does the upload, so nothing is sent to the server from here.
 */
import { Component, DestroyRef, ElementRef, afterNextRender, inject, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { EventBus } from '../../../core/feedback/event-bus';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { EVENT_SET_SIGNATURE } from './signatures';
import SignaturePad from 'signature_pad';

const SIZE = 300;
/**
 * JPEG has no transparency, so the canvas needs an opaque background: without one, the undrawn
 * area would come out black.
 */
const OPTIONS = { minWidth: 2, penColor: '#4285f4', backgroundColor: '#FFFFFF' };
const JPEG_QUALITY = 0.5;

/** The pad to sign on. */
@Component({
  selector: 'page-resp-signature-sign',
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>Assine no quadro abaixo</h1>
        <canvas #canvas role="img" aria-label="Quadro de assinatura" [width]="size" [height]="size"></canvas>
        <div class="page-footer">
          <button type="button" class="button" (click)="confirm()">{{ 'TEXT.respSignature.btn2' | translate }}</button>
          <button type="button" class="button outlined" (click)="redo()">
            {{ 'TEXT.respSignature.btn3' | translate }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
  styles: `
    /* Never scaled, or the line would not follow the finger: on a narrow screen it takes the page's margins. */
    canvas {
      flex: none;
      align-self: center;
      border-radius: var(--radius);
      box-shadow: 0 0 0 2px var(--ocean);
    }
  `,
  imports: [IonContent, PageHeader, TranslatePipe],
})
export class RespSignatureSignPage {
  private readonly bus = inject(EventBus);
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');
  private pad?: SignaturePad;

  protected readonly size = SIZE;

  constructor() {
    // The canvas does not exist while the constructor runs, and reading a required viewChild that
    // early would throw.
    afterNextRender(() => (this.pad = new SignaturePad(this.canvas().nativeElement, OPTIONS)));
    // The pad is still undefined if the page is destroyed before its first render, hence the
    // optional call.
    inject(DestroyRef).onDestroy(() => this.pad?.off());
  }

  protected confirm(): void {
    // A missing pad counts as an empty one, so a blank picture is not published.
    if (!this.pad || this.pad.isEmpty()) {
      this.modals.openModalGenericError('TEXT.respSignature.emptySignatureConfirm');
      return;
    }
    this.bus.publish(EVENT_SET_SIGNATURE, { signature: this.pad.toDataURL('image/jpeg', JPEG_QUALITY) });
    void this.stack.back();
  }

  protected redo(): void {
    // Clearing also makes isEmpty true again, so confirming straight after it is refused until
    // something new is drawn.
    this.pad?.clear();
  }
}
