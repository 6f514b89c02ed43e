/*
 * Shows one question with its choice or text field, its range and an optional note, all taken from
 * a view that the parent derives from the draft. Input runs in a circle: a control emits, the
 * parent stores the answer, and a new view comes back and is copied into the controls. That
 * copying is silent, so a value from outside is not reported as an answer.
 */
import { Component, computed, effect, input, linkedSignal } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '../../core/text/texts';
import { nextFieldId } from '../../shared/components/form-field/field-error';
import { FormField } from '../../shared/components/form-field/form-field';
import { RadioGroup, RadioOption } from '../../shared/components/radio-group';
import { QuestionView } from './record-views';

/**
 * The values are real booleans, as the control compares and emits them; null, for no answer yet,
 * matches neither option.
 */
const CHOICES: readonly RadioOption<boolean>[] = [
  { value: true, label: 'TEXT.medical-record.yes', narrow: true },
  { value: false, label: 'TEXT.medical-record.no', narrow: true },
];

/**
 * One question with its fields. It keeps no answer and checks none: the draft does both, so that what is checked is
 * what will be sent.
 */
@Component({
  selector: 'question-card',
  imports: [FormField, RadioGroup, TranslatePipe],
  template: `
    @let view = question();
    @let fault = shownFault();
    @let wrong = !!(fault || view.range?.broken);
    <div>
      <h2>{{ view.title | translate }}</h2>
      @if (view.subtitle) {
        <p class="muted">{{ view.subtitle }}</p>
      }
    </div>
    <div [class.invalid]="wrong">
      @if (view.input === 'choice') {
        <radio-group
          [control]="choice"
          [options]="choices"
          [label]="view.title"
          [labelHidden]="true"
          [noteId]="answerId"
          [wrong]="wrong"
        />
      } @else if (view.input) {
        <form-field
          type="tel"
          [kind]="view.input === 'text' ? 'textarea' : undefined"
          [control]="text"
          [label]="view.title"
          [labelHidden]="true"
          [noteId]="answerId"
          [wrong]="wrong"
        />
      }
      <div aria-live="polite" [id]="answerId">
        @if (view.range; as range) {
          <p class="range" [class]="range.broken ? 'error' : 'muted'">{{ range.text }}</p>
        }
        @if (lastFault(); as text) {
          <p class="error" [class.gone]="!fault">{{ text | translate }}</p>
        }
      </div>
    </div>
    @if (view.note; as shown) {
      @let noteFault = faultsShown() && shown.fault;
      <div [class.invalid]="noteFault">
        @if (shown.text !== undefined) {
          <form-field
            kind="textarea"
            [control]="note"
            [label]="shown.title || 'TEXT.medical-record.note'"
            [noteId]="noteId"
            [wrong]="!!noteFault"
          />
        } @else if (shown.title) {
          <p>{{ shown.title }}</p>
        }
        <div aria-live="polite" [id]="noteId">
          @if (noteFault) {
            <p class="error">{{ noteFault | translate }}</p>
          }
        </div>
      </div>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 10px;
      padding-top: var(--space);
      border-top: 1px solid var(--line);
      overflow-wrap: anywhere;
    }
    :host(:first-child) {
      padding-top: 0;
      border-top: 0;
    }
    h2 {
      font-size: var(--type-17);
      font-weight: 600;
    }
    .range {
      margin-top: 6px;
      font-size: var(--type-15);
    }
  `,
})
export class QuestionCard {
  readonly question = input.required<QuestionView>();
  /**
   * While false, the faults of the answer and of the note are held back. A broken range is still
   * marked, since the template looks at it separately.
   */
  readonly faultsShown = input(true);

  protected readonly shownFault = computed(() => (this.faultsShown() ? this.question().fault : undefined));
  /** Keeps its room when the answer is given: the finger is on its way to the next question. */
  protected readonly lastFault = linkedSignal<string | undefined, string | undefined>({
    source: this.shownFault,
    // When a fault goes from REQUIRED to undefined, the last text is kept, and the template hides
    // it with the class `gone`. A new fault replaces it. Before the first fault there is nothing
    // to keep, and no room is taken.
    computation: (fault, last) => fault ?? last?.value,
  });
  protected readonly choices = CHOICES;
  /**
   * Links the field to its live region with range and fault; noteId does the same for the note.
   * Each card needs its own pair, as several cards share a page.
   */
  protected readonly answerId = nextFieldId();
  protected readonly noteId = nextFieldId();
  protected readonly choice = new FormControl<boolean | null>(null);
  protected readonly text = new FormControl('', { nonNullable: true });
  protected readonly note = new FormControl('', { nonNullable: true });

  /**
   * The three outputs pass on changes as the controls emit them, so the controls have to be
   * declared above.
   */
  readonly chosen = outputFromObservable(this.choice.valueChanges);
  readonly typed = outputFromObservable(this.text.valueChanges);
  readonly noted = outputFromObservable(this.note.valueChanges);

  constructor() {
    // The review may change an answer while this page lies below it.
    effect(() => {
      // Reading question() here makes the effect run again for each new view. The defaults turn
      // missing values into the empty state of each control, so a question whose note disappears
      // also clears its note field.
      const { choice = null, text = '', note } = this.question();
      follow(this.choice, choice);
      follow(this.text, text);
      follow(this.note, note?.text ?? '');
    });
  }
}

/**
 * Copies a value from the view into a control without reporting it as input.
 */
function follow<T>(control: FormControl<T>, value: T): void {
  // Both guards matter. When someone types 'Asma', the draft sends the same 'Asma' back, and the
  // comparison spares the field a rewrite during typing. When the value does differ, emitEvent
  // false keeps valueChanges quiet; otherwise the outputs would hand the draft's own value back to
  // the parent as a new answer.
  if (control.value !== value) control.setValue(value, { emitEvent: false });
}
