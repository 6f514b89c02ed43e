/*
 * Opens the camera on entering, waits for one code and sends its text to add the person to the
 * commission. A success goes on to the success page; an obstacle or a failed request is told, and
 * the way leads back to the group. A camera without permission leads to a dialog and then to the
 * permission page. Since the page can be left during each wait, what follows depends on its still
 * being shown.
 */
import { Component, ElementRef, OnDestroy, inject, input, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ParticipantUpdateResponse } from '../../core/commission/commission-routes';
import { CommissionService } from '../../core/commission/commission-service';
import { DeviceFailure } from '../../core/device/device-failure';
import { QrScannerPlugin } from '../../core/device/qr-scanner-plugin';
import { Alerts } from '../../core/feedback/alerts';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { Texts } from '../../core/text/texts';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { whyNotAdded } from './commission-rules';

/** Adds the friend whose code the camera sees. The camera runs only while the page is in front. */
@Component({
  selector: 'page-qr-scanner',
  imports: [IonContent, PageHeader],
  template: `
    <page-header whose="" title="Ler QR Code" />
    <ion-content [scrollY]="false">
      <div #preview class="preview">
        <span class="window"></span>
        <p>Aponte a câmera para o QR Code do seu amigo.</p>
      </div>
    </ion-content>
  `,
  styles: `
    .preview {
      position: relative;
      display: grid;
      place-content: center;
      justify-items: center;
      gap: 24px;
      height: 100%;
      overflow: hidden;
      background: var(--ink);
    }
    .window {
      position: relative;
      width: min(70vw, 45vh);
      aspect-ratio: 1;
      border: 3px solid var(--white);
      border-radius: 24px;
      box-shadow: 0 0 0 100vmax rgb(16 36 43 / 60%);
    }
    p {
      position: relative;
      max-width: 260px;
      color: var(--white);
      font-weight: 600;
      text-align: center;
    }
  `,
})
export class QrScannerPage implements OnDestroy {
  private readonly alerts = inject(Alerts);
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly scanner = inject(QrScannerPlugin);
  private readonly service = inject(CommissionService);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);
  /**
   * A required query throws when read before the view exists. It is first read on entering, when
   * the view has been built.
   */
  private readonly preview = viewChild.required<ElementRef<HTMLElement>>('preview');

  readonly comissionId = input(0);

  /**
   * Runs on each entering, so coming back to this page opens the scanner anew.
   */
  async ionViewWillEnter(): Promise<void> {
    try {
      const text = await this.scanner.openScanner(this.preview().nativeElement);
      // The scan lasts until a code is seen, and the page may have been left by then; nobody must
      // be added after that. Being awaited inside the try, a rejection from here would reach the
      // catch as well.
      if (this.requests.shown) await this.createParticipant(text);
    } catch (failure) {
      // Only a DeviceFailure marked with permission opens the dialog, and only while the page is
      // in front.
      if (this.requests.shown && failure instanceof DeviceFailure && failure.permission) await this.alertPermission();
    }
  }

  /**
   * Pushing another page on top also counts as leaving, so the camera does not run on underneath.
   */
  ionViewWillLeave(): void {
    this.scanner.destroyScanner();
  }

  /** A restart of the app takes the page away without a leaving. */
  ngOnDestroy(): void {
    // After an ordinary leaving this is a further call, so destroyScanner has to bear being called
    // twice.
    this.scanner.destroyScanner();
  }

  private async createParticipant(text: string): Promise<void> {
    // With its own failed handler the page must tell the failure itself, which requestErro does
    // before going back.
    await this.requests.send(
      () => this.service.createComissionParticipants(this.comissionId(), text),
      (answer) => this.validateStatus(answer),
      { whileShown: true, failed: (failure) => this.requestErro(failure) },
    );
  }

  private validateStatus(answer: ParticipantUpdateResponse): Promise<unknown> {
    const obstacle = whyNotAdded(answer);
    // This page still lies in the stack at this moment; the success page removes it from below
    // itself.
    if (!obstacle) return this.stack.push('PaxAddSuccessPage', { name: answer.nome });
    // The way back is not held up until the error is closed. The scan has already given its one
    // text, so staying here would leave nothing to wait for.
    this.modals.openModalGenericError(obstacle);
    return this.returnToGroup();
  }

  private requestErro(failure: unknown): Promise<void> {
    this.requests.tell(failure);
    return this.returnToGroup();
  }

  private async returnToGroup(): Promise<void> {
    // When the stack cannot go back to the group's page, backToSecond is the way out.
    if (!(await this.stack.backTo('MyGroupPage'))) await this.stack.backToSecond();
  }

  private async alertPermission(): Promise<void> {
    // Any platform other than 'Android', a missing one included, gets the other text.
    const android = this.session.getCustom('platform') === 'Android';
    // Not dismissable, so that the user answers with the button, whose value is true.
    const agreed = await this.alerts.choose({
      title: this.texts.of('TEXT.ops'),
      message: this.texts.of(android ? 'TEXT.permissions.txt3' : 'TEXT.permissions.txt6'),
      options: [{ text: this.texts.of('TEXT.ok'), value: true }],
      dismissable: false,
    });
    // Asked once more, because the page may have gone while the dialog was open.
    if (agreed && this.requests.shown) await this.stack.push('PermissionPage');
  }
}
