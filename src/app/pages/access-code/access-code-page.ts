import { Component, ElementRef, OnInit, inject, input, signal, viewChildren } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { Utils } from '../../core/text/utils';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { AccessCodeService } from './access-code-service';

const digit = (): FormControl<string> =>
  new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(1)] });

/** Confirms a phone with the four digits that were sent to it. The sign-in that follows uses the draft's password. */
@Component({
  selector: 'page-access-code',
  templateUrl: './access-code-page.html',
  styleUrl: './access-code-page.css',
  imports: [AssetIcon, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
})
export class AccessCodePage implements OnInit {
  private readonly accessCodeService = inject(AccessCodeService);
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  /** For the sign-in, which finds it in the stack; this page makes nothing of it. */
  readonly isResponsible = input<unknown>();
  /** The steps of the sign-up are over: back leads to where it began. */
  readonly removeView = input(false);

  protected readonly form = new FormGroup({ number1: digit(), number2: digit(), number3: digit(), number4: digit() });
  protected readonly digits = Object.values(this.form.controls);
  protected readonly camposPreenchidos = signal(true);

  private readonly fields = viewChildren<ElementRef<HTMLInputElement>>('field');

  ngOnInit(): void {
    if (this.removeView()) void this.stack.keepFirst();
  }

  /**
   * Moves on with each digit; an emptied field waits for the right one. A code that comes whole fills all fields,
   * whichever of them it was put into.
   */
  protected nextInput(index: number, caret: number | null): void {
    const text = this.digits[index]!.value;
    // Of two signs one was there before; the caret stands behind the new one.
    const signs = text.length === 2 ? text.charAt((caret ?? 2) - 1) : text.length > 2 ? Utils.clearText(text) : text;
    const first = signs.length < this.digits.length ? index : 0;
    if (signs !== text || signs.length > 1) {
      this.digits[index]!.setValue('');
      this.digits.slice(first).forEach((digit, offset) => offset < signs.length && digit.setValue(signs[offset]!));
    }
    this.focus(signs ? first + signs.length : index);
  }

  /** A deletion changes nothing in an empty field, so there is no input to go by. */
  protected deleteIn(index: number, event: Event): void {
    if (this.digits[index]!.value) return;
    event.preventDefault();
    this.focus(index - 1);
  }

  protected onSubmit(): void {
    this.camposPreenchidos.set(this.form.valid);
    if (this.form.invalid) return;
    void this.requests.send(
      () => this.accessCodeService.validateAccessCode(this.digits.map(({ value }) => value).join('')),
      (answer) =>
        Number(answer?.status ?? NaN) === 0
          ? this.modals.openModalGenericError('TEXT.access-code.txt3')
          : this.accessCodeService.signIn(),
    );
  }

  protected codeSent(): void {
    void this.stack.push('PhoneVerificationPage');
  }

  protected openInformationPage(): void {
    this.modals.openModalInformationCrm();
  }

  private focus(index: number): void {
    this.fields()[Math.min(Math.max(index, 0), this.digits.length - 1)]!.nativeElement.focus();
  }
}
