/*
 * Asks for a name, hands it to the function given as save, and spreads the outcome. A success is
 * published to the open pages and closes the sheet; a failure publishes the doubt, is told to the
 * user and leaves the sheet open for another try. What is saved, and where, is up to the parent
 * that binds save.
 */
import { Component, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { Texts, TranslatePipe } from '../../core/text/texts';
import { ChecklistChange } from './checklist-changes';
import { LONGEST_NAME } from './checklist-records';
import { IN_DOUBT, checklistPublisher } from './checklist-topics';

/** The whole of a sheet that gives a category or an item its name. */
@Component({
  selector: 'name-form',
  imports: [ReactiveFormsModule, TranslatePipe],
  template: `
    <form class="sheet-body" [formGroup]="form" (ngSubmit)="confirm()">
      <h2>
        {{ prompt() | translate }}
        @if (presentName(); as name) {
          <strong>{{ name }}.</strong>
        }
      </h2>
      <input
        formControlName="title"
        autocomplete="off"
        [attr.maxlength]="longestName"
        [attr.aria-label]="placeholder() | translate"
        [placeholder]="placeholder() | translate"
      />
      <button class="button" [disabled]="requests.busy()" [attr.aria-label]="confirmText() | translate">
        @if (requests.busy()) {
          <span class="loading-ring"></span>
        } @else {
          {{ confirmText() | translate }}
        }
      </button>
      <button type="button" class="button outlined" (click)="closeModal()">
        {{ 'TEXT.checklist.cancel' | translate }}
      </button>
    </form>
  `,
  styleUrl: '../../shared/components/form-field/field.css',
  styles: `
    h2 {
      font-weight: 400;
    }
    input {
      padding-inline: 8px;
    }
  `,
})
export class NameForm {
  private readonly dialog = inject(IonModalToken);
  private readonly modals = inject(ModalInjectable);
  private readonly texts = inject(Texts);
  private readonly publish = checklistPublisher();
  protected readonly requests = pageRequests();

  readonly prompt = input.required<string>();
  readonly presentName = input<string>();
  readonly placeholder = input.required<string>();
  readonly confirmText = input.required<string>();
  readonly emptyText = input.required<string>();
  /** Sends the name, and gives what has changed by it. */
  readonly save = input.required<(name: string) => Promise<ChecklistChange>>();

  /**
   * Starts empty even for a rename: the present name stands in the heading, not in the field.
   * Being nonNullable, its value is a string and not null.
   */
  protected readonly form = new FormGroup({ title: new FormControl('', { nonNullable: true }) });
  protected readonly longestName = LONGEST_NAME;

  protected confirm(): void {
    const name = this.form.controls.title.value;
    // An empty name ends here with an error, so save is not called with ''.
    if (!name) return this.modals.openModalGenericError(this.texts.of(this.emptyText()));
    // Cancelling does not call the request back: its outcome counts also when the sheet has gone.
    const work = (): Promise<void> =>
      this.save()(name).then(
        (change) => {
          // Published before closing, so the other pages are told without waiting for the sheet to
          // slide away.
          this.publish(change);
          // Waited for: while the sheet slides away, its button would send the name again.
          return this.closeModal();
        },
        (failure: unknown) => {
          // A failed answer does not prove that nothing was changed, so the pages are told to read
          // anew. As this is the second argument of then, it handles a failure of save but not one
          // of publishing or closing above.
          this.publish(IN_DOUBT);
          this.requests.tell(failure);
        },
      );
    // No callback for the answer is passed, since work deals with both outcomes itself. The button
    // shows the waiting with its ring.
    void this.requests.send(work, undefined, { overlay: false });
  }

  protected async closeModal(): Promise<void> {
    await this.dialog.dismiss();
  }
}
