/*
 * Lists the answers that come in as blocks and reports two things back: which block is to be
 * edited, and that the button at the end was pressed. It changes no answer itself; the parent
 * supplies the blocks, whether they may be edited and the button's text. Only the passenger's name
 * comes from elsewhere, the session.
 */
import { Component, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { StepSliderComponent } from '../../shared/components/step-slider';
import { ReviewBlock } from './record-views';

/** All answers, block by block, above the button that sends them. */
@Component({
  selector: 'record-review',
  imports: [AssetIcon, IonContent, StepSliderComponent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <div>
          <h1>Confira as respostas</h1>
          @if (passenger?.nome) {
            <p class="muted">{{ passenger?.nome }} {{ passenger?.sobrenome }}</p>
          }
        </div>
        @for (block of blocks(); track $index) {
          <section class="card">
            @if (block.title) {
              <h2>{{ block.title | translate }}</h2>
            }
            <dl>
              @for (line of block.lines; track $index) {
                <div>
                  <dt>{{ line.question | translate }}</dt>
                  <dd class="answer">{{ line.answer | translate }}</dd>
                  @if (line.note) {
                    <dd class="note">{{ line.note }}</dd>
                  }
                </div>
              }
            </dl>
            @if (editable()) {
              <button type="button" class="link" (click)="edited.emit($index)">
                <asset-icon name="lapis" />
                <u>{{ 'TEXT.edit' | translate }}</u>
                @if (!block.complete) {
                  <span class="missing small" data-tone="waiting">Falta responder</span>
                }
              </button>
            }
          </section>
        }
        <div class="page-footer">
          <button type="button" class="button" (click)="sent.emit()">{{ button() | translate }}</button>
          <step-slider [steps]="blocks().length + 1" [indexStep]="blocks().length" />
        </div>
      </div>
    </ion-content>
  `,
  styleUrl: './record-review.css',
})
export class RecordReview {
  /**
   * The order counts, since `edited` gives a position in this very list. The slider has one step
   * for each block and one for this review: 3 blocks make 4 steps, with the index at 3.
   */
  readonly blocks = input.required<readonly ReviewBlock[]>();
  /**
   * When false, the mark for an incomplete block goes too, as it sits inside the edit button.
   */
  readonly editable = input(true);
  readonly button = input('TEXT.send');
  /** The position of the block. */
  readonly edited = output<number>();
  /**
   * Emitted whatever the blocks' `complete` says; whether the sending may go ahead is for the
   * parent to decide.
   */
  readonly sent = output();

  /**
   * Read once, when the component is created. Without a passenger the name line is left out.
   */
  protected readonly passenger = inject(SessionStore).getCustom('passenger');
}
