/*
 * Feeds the shared components with fixed data and joins the device plugins to buttons. A photo
 * taken and a screen captured both land in the photo signal, which is also what the share button
 * passes on; scanned text lands in the code signal. The content, photo and payment pieces sit in
 * child components with state of their own, and nothing passes between them and this page.
 * openSpecimens in doors.ts imports the page on demand and pushes it onto the page stack.
 */
import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { CameraPlugin } from '../app/core/device/camera-plugin';
import { QrScannerPlugin } from '../app/core/device/qr-scanner-plugin';
import { ScreenshotPlugin } from '../app/core/device/screenshot-plugin';
import { SocialSharingPlugin } from '../app/core/device/social-sharing-plugin';
import { cpfvalidator } from '../app/core/forms/validators';
import { AccordionListComponent } from '../app/shared/components/accordion-list';
import { CheckboxComponent } from '../app/shared/components/checkbox';
import { FormField } from '../app/shared/components/form-field/form-field';
import { PageHeader } from '../app/shared/components/page-header/page-header';
import { ProgressLineComponent } from '../app/shared/components/progress-line';
import { SelectSearchableComponent } from '../app/shared/components/select-searchable/select-searchable';
import { StepSliderComponent } from '../app/shared/components/step-slider';
import { ContentSpecimens } from './content-specimens';
import { PhotoSpecimens } from './photo-specimens';
import { PaymentSpecimens } from './payment-specimens';

/**
 * Goes into the heading, the checkbox, the slide list and the first school, so one long name tries
 * the wrapping of them all.
 */
const LONG = 'Colégio Estadual Professora Maria Eduarda Nascimento de Albuquerque Vasconcelos';

/**
 * The shared pieces side by side, with contents that test their manners: long names, large amounts. No person gets
 * here; the browser tests do, and whoever wants to see a piece before using it.
 */
@Component({
  selector: 'specimens-page',
  imports: [
    AccordionListComponent,
    CheckboxComponent,
    ContentSpecimens,
    FormField,
    IonContent,
    PageHeader,
    PhotoSpecimens,
    PaymentSpecimens,
    ProgressLineComponent,
    ReactiveFormsModule,
    SelectSearchableComponent,
    StepSliderComponent,
  ],
  template: `
    <page-header title="Peças" />
    <ion-content>
      <div class="page">
        <progress-line type="pax" [totalStep]="4" [indexStep]="1" />
        <progress-line type="resp" [totalStep]="4" [indexStep]="2" />
        <step-slider [steps]="5" [indexStep]="2" />
        <section class="card">
          <h3>{{ long }}</h3>
          <accordion-list subtitle="De <b>12</b> a 19 de julho" [expanded]="true" [slides]="slides">
            <p class="amount">R$ 1.234.567,89</p>
          </accordion-list>
        </section>
        <form [formGroup]="form" novalidate>
          <form-field kind="cpf" name="cpf" [control]="form.controls.cpf" />
          <select-searchable
            formControlName="school"
            label="Escola"
            selectPlaceholder="Escolha a escola"
            itemValueField="id"
            itemTextField="nome"
            [items]="schools"
            [canSearch]="true"
            [canReset]="true"
          />
          <checkbox>Li e aceito as regras de participação de {{ long }}.</checkbox>
          <button class="button" type="submit">Continuar</button>
        </form>
        <photo-specimens />
        <section class="card stack">
          @if (photo(); as photo) {
            <img alt="Foto" [src]="photo" />
          }
          <button class="button" type="button" (click)="takePhoto()">Tirar foto</button>
          <button class="button outlined" type="button" (click)="sharing.share(photo())">Compartilhar</button>
          <button class="button outlined" type="button" (click)="capture()">Capturar a tela</button>
          <div #preview class="preview">{{ code() }}</div>
          <button class="button" type="button" (click)="scan(preview)">Ler QR code</button>
        </section>
        <content-specimens />
        <payment-specimens />
      </div>
    </ion-content>
  `,
  styles: '.preview { position: relative; height: 200px }',
})
export class SpecimensPage {
  private readonly camera = inject(CameraPlugin);
  private readonly scanner = inject(QrScannerPlugin);
  private readonly screenshot = inject(ScreenshotPlugin);
  /**
   * Protected, unlike the other plugins, because the template calls share on it directly and
   * cannot reach private members.
   */
  protected readonly sharing = inject(SocialSharingPlugin);

  /**
   * Written by both takePhoto and capture, so the later picture replaces the earlier one. The
   * template draws the image only while there is something in it.
   */
  protected readonly photo = signal('');
  protected readonly code = signal('');
  /**
   * A template reads members of its class, not constants of the module, hence this copy.
   */
  protected readonly long = LONG;
  /**
   * Sixty schools with ids 0 to 59. Id 0 is falsy, so the first takes the long name and the rest
   * run from "Escola São João 1" to "Escola São João 59". As that first school is also the one
   * selected at the start, a piece that tested the id for truth would take it for no choice.
   */
  protected readonly schools = Array.from({ length: 60 }, (_, id) => ({
    id,
    nome: id ? `Escola São João ${id}` : LONG,
  }));
  /**
   * Each name gives both the path and the alt text: "empty" becomes assets/images/empty.svg. The
   * description carries markup, the list plain text.
   */
  protected readonly slides = {
    images: ['welcome-1', 'welcome-2', 'empty'].map((name) => ({ url: `assets/images/${name}.svg`, alt: name })),
    description: 'Sete noites em <i>Porto Seguro</i>, com café da manhã e jantar.',
    list: ['Festas todas as noites', `Monitores para ${LONG}`],
  };
  /**
   * Has to stand below schools, because fields are initialised in order and this one reads
   * schools[0]. The school control holds the whole object, the same one that is in the list, and
   * not its id. The empty cpf fails required, so the form starts out invalid.
   */
  protected readonly form = new FormGroup({
    cpf: new FormControl('', { nonNullable: true, validators: [Validators.required, cpfvalidator] }),
    school: new FormControl(this.schools[0], Validators.required),
  });

  protected async takePhoto(): Promise<void> {
    // Should the camera call reject, set is not reached and the former picture stays.
    this.photo.set(await this.camera.openCamera(true));
  }

  protected async capture(): Promise<void> {
    // Shows the captured screen in the same image as a photo, where it can then be shared.
    this.photo.set(await this.screenshot.takeScreenshot());
  }

  /**
   * Takes the element that the template names #preview. That element is positioned and 200px high,
   * so whatever is placed absolutely inside it keeps to that box; the code that was read is
   * printed in the same element.
   */
  protected async scan(preview: HTMLElement): Promise<void> {
    this.code.set(await this.scanner.openScanner(preview));
  }
}
