import { Component, ElementRef, computed, inject, input, linkedSignal, output, signal, viewChild } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { ControlValueAccessor, NgControl } from '@angular/forms';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { Subject } from 'rxjs';
import { singleRun } from '../../../core/feedback/single-run';
import { ValidatorWrapClass } from '../../../core/ids';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';
import { FieldErrors, fieldError, nextFieldId } from '../form-field/field-error';
import { guideForm } from '../form-field/form-guide';
import { SelectSearchablePage } from './select-searchable-page';

/** One entry, a list of them where several may be chosen, or nothing. */
export type SelectValue<T> = T | readonly T[] | null;

/** The end of a list that loads more as it is scrolled; `complete` says that the next entries are there. */
export interface ScrollHandle {
  complete: () => Promise<void>;
}

/**
 * A form control for choosing from a list that may be long; the list opens as a page of its own, or over the modal that
 * the control is in. Its value is the whole entry. When `onChange` comes, the form holds the new value already.
 */
@Component({
  selector: 'select-searchable',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <div [class]="error() ? wrapInvalid : 'validator-wrap'">
      <label [id]="id + '-label'" [for]="id">{{ label() | translate }}</label>
      <button
        #button
        type="button"
        class="control"
        aria-haspopup="dialog"
        [id]="id"
        [disabled]="disabled()"
        [attr.aria-labelledby]="id + '-label ' + id + '-value'"
        [attr.aria-describedby]="error() ? id + '-error' : null"
        (click)="open()"
      >
        <span class="value" [class.placeholder]="!text()" [id]="id + '-value'">
          {{ text() || selectedValue() || selectPlaceholder() | translate }}
        </span>
        <asset-icon name="chevron" />
      </button>
      @if (error(); as error) {
        <p class="error" role="alert" [id]="id + '-error'">{{ error }}</p>
      }
    </div>
  `,
  styleUrl: '../form-field/field.css',
  styles: `
    :host {
      display: block;
    }
    .control {
      display: flex;
      align-items: center;
      gap: 12px;
      text-align: start;
      cursor: pointer;
    }
    .control:disabled {
      opacity: 0.5;
      cursor: default;
    }
    .value {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }
    asset-icon {
      rotate: 90deg;
      color: var(--ocean);
    }
  `,
})
export class SelectSearchableComponent<T> implements ControlValueAccessor {
  private readonly dialog = inject(IonModalToken, { optional: true });
  private readonly modals = inject(ModalInjectable);
  private readonly ngControl = inject(NgControl, { self: true, optional: true });
  private readonly stack = inject(PageStack);
  private readonly button = viewChild.required<ElementRef<HTMLElement>>('button');

  readonly label = input.required<string>();
  /** None as long as they have not come. */
  readonly items = input<readonly T[]>();
  /** The field that tells entries apart. */
  readonly itemValueField = input<keyof T & string>();
  /** The field that is shown. */
  readonly itemTextField = input<keyof T & string>();
  /** Turns an entry into its text in place of `itemTextField`. */
  readonly itemTemplate = input<(item: T) => string>();
  /** Shown as long as there is no value; the placeholder comes only after it. */
  readonly selectedValue = input<string | null>();
  readonly selectPlaceholder = input('');
  readonly canSearch = input(false);
  readonly canReset = input(false);
  readonly multiple = input(false);
  /** The select whose choice brings the entries of this one: cities come with their state. */
  readonly after = input<Pick<SelectSearchableComponent<unknown>, 'label' | 'chosen'>>();
  /** Schools come late: the list waits for them. */
  readonly school = input(false);
  readonly isSearching = input(false);
  readonly hasInfiniteScroll = input(false);
  readonly errors = input<FieldErrors>({});
  readonly afterSubmit = input(false);

  private readonly searches = new Subject<{ component: SelectSearchableComponent<T>; text: string }>();

  readonly onChange = output<{ component: SelectSearchableComponent<T>; value: SelectValue<T> }>();
  /** Whoever listens searches in place of the list, and gives the control new items. */
  readonly onSearch = outputFromObservable(this.searches);
  readonly onInfiniteScroll = output<{ component: SelectSearchableComponent<T>; infiniteScroll: ScrollHandle }>();

  /** What was searched for; the next opening goes on from there. */
  readonly filterText = signal('');
  /** New items are looked through for the present value, so that it has all fields of its entry. */
  private readonly value = linkedSignal<readonly T[] | undefined, SelectValue<T>>({
    source: this.items,
    computation: (items, previous) => this.ownEntry(previous?.value ?? null, items),
  });
  readonly chosen = computed<readonly T[]>(() => {
    const value = this.value();
    if (value === null || value === undefined || value === '') return [];
    return this.multiple() && Array.isArray(value) ? value : [value as T];
  });

  protected readonly id = nextFieldId();
  protected readonly wrapInvalid = ValidatorWrapClass.Class;
  protected readonly disabled = signal(false);
  protected readonly text = computed(() =>
    this.chosen()
      .map((item) => this.textOf(item))
      .join(', '),
  );
  protected readonly error = fieldError({
    control: () => this.ngControl?.control,
    errors: this.errors,
    afterSubmit: this.afterSubmit,
  });
  private tellForm: (value: SelectValue<T>) => void = () => undefined;

  constructor() {
    guideForm();
    if (this.ngControl) this.ngControl.valueAccessor = this;
  }

  get hasSearchEvent(): boolean {
    return this.searches.observed && !this.hasInfiniteScroll();
  }

  writeValue(value: SelectValue<T>): void {
    this.value.set(this.ownEntry(value, this.items()));
  }

  registerOnChange(tellForm: (value: SelectValue<T>) => void): void {
    this.tellForm = tellForm;
  }

  registerOnTouched(): void {
    // Going to the list and back is no reason to complain about a missing choice; sending the form is.
  }

  setDisabledState(disabled: boolean): void {
    this.disabled.set(disabled);
  }

  textOf(item: T): string {
    const template = this.itemTemplate();
    if (template) return template(item);
    const field = this.itemTextField();
    return String((field ? item[field] : item) ?? '').trim();
  }

  isSame(one: T, other: T): boolean {
    const field = this.itemValueField();
    return field ? one[field] === other[field] : one === other;
  }

  select(value: SelectValue<T>): void {
    this.value.set(value);
    this.tellForm(value);
    this.onChange.emit({ component: this, value });
  }

  /** Back from the list, the keyboard and the screen reader go on from here. */
  focus(): void {
    this.button().nativeElement.focus({ preventScroll: true });
  }

  emitSearch(): void {
    this.searches.next({ component: this, text: this.filterText() });
  }

  protected readonly open = singleRun(async () => {
    const params = { selectComponent: this };
    // Over a modal, a page of the stack would open below it.
    if (this.dialog) await this.modals.presentComponent(SelectSearchablePage, params);
    else await this.stack.pushComponent(SelectSearchablePage, params);
  });

  private ownEntry(value: SelectValue<T>, items: readonly T[] = []): SelectValue<T> {
    const field = this.itemValueField();
    const id = field && (value as T | null)?.[field];
    if (!field || id === null || id === undefined || String(id).trim() === '') return value;
    return items.find((item) => item[field] === id) ?? value;
  }
}
