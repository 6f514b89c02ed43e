/*
 * Collects photos of a passenger's papers and uploads them after a confirmation. Opening the page
 * reads the passenger first, since his id and birth date decide which photos are loaded and
 * whether the slot for adults is added. Sending uses the id of that same record. When the page was
 * opened with `docs`, a sufficient number of photos also triggers a separate note to the server,
 * whose outcome does not affect the upload.
 */
import { Component, computed, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { DocumentTypes } from '../../../core/ids';
import { PaxRegistrationService } from '../../../core/passenger/pax-registration-service';
import { SessionStore } from '../../../core/session/session-store';
import { nameText } from '../../../core/text/pipes';
import { Utils } from '../../../core/text/utils';
import { PaxRecord, RoutesProvider } from '../../../core/users/routes-provider';
import { DocumentSlot } from '../../../shared/components/document-photos/document-cards';
import { DocumentPhotos } from '../../../shared/components/document-photos/document-photos';
import { DocumentScan } from '../../../shared/components/document-photos/document-scan';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { known } from '../traveller';

const IDENTITY: readonly DocumentSlot[] = [
  { type: DocumentTypes.Front, text: 'TEXT.paxScanDocument.documentFront' },
  { type: DocumentTypes.Back, text: 'TEXT.paxScanDocument.documentBack' },
];
/**
 * Added to the two identity slots when `Utils.validateAgePax` accepts the birth date; otherwise
 * the page passes an empty list and the identity slots stand alone.
 */
const FOR_ADULTS: readonly DocumentSlot[] = [
  {
    type: DocumentTypes.Receipt,
    text: 'TEXT.paxScanDocument.documentReceipt',
    subText: 'TEXT.paxScanDocument.documents',
  },
];
/** From so many photos on the papers count as handed in, also of an adult's three. */
const ENOUGH = 2;

/** Photos of the passenger's identity card and, from 18 on, of a proof of schooling. */
@Component({
  selector: 'page-pax-scan-document',
  imports: [DocumentScan, IonContent, NotLoaded, PageHeader],
  template: `
    <page-header [whose]="name()" />
    <ion-content>
      @if (requests.missing()) {
        <not-loaded [requests]="requests" />
      }
      @if (passenger() || !requests.missing()) {
        <document-scan owner="TEXT.passenger" [photos]="photos" (handedIn)="send()" />
      }
    </ion-content>
  `,
})
export class PaxScanDocumentPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly registration = inject(PaxRegistrationService);
  protected readonly requests = pageRequests();
  private readonly routes = inject(RoutesProvider);
  /**
   * Read once, while the page is constructed. It supplies the passenger when no `paxId` is given,
   * and the user id for the note in `upload()`.
   */
  private readonly traveller = inject(SessionStore).getTraveller();

  /** The home has asked for the papers, and is told when they are in. */
  readonly docs = input(false);
  /** A passenger who was just saved, in place of the one whom the app is about. */
  readonly paxId = input<number>();

  protected readonly photos = new DocumentPhotos(IDENTITY, { confirm: 'Android' });
  protected readonly passenger = signal<PaxRecord | undefined>(undefined);
  protected readonly name = computed(() => nameText(this.passenger()?.nome ?? ''));

  ngOnInit(): void {
    void this.requests.load(async () => {
      // Inputs have their values by `ngOnInit`, but not yet in the field initialisers, so `paxId`
      // is read here. The traveller steps in only when it is null or undefined.
      const passenger = known(await this.registration.getPaxNormal(known(this.paxId() ?? this.traveller?.paxId)));
      // Set before the photos are loaded: should that loading fail, the name and the photo area
      // stay on the page, because the template shows the area as soon as there is a passenger.
      this.passenger.set(passenger);
      const { id, nascimentoData } = passenger;
      await this.photos.load(id, Utils.validateAgePax(nascimentoData) ? FOR_ADULTS : []);
    });
  }

  protected readonly send = singleRun(async () => {
    // The order matters: without a photo `requireAny()` ends the run before the question is asked.
    // A dialog that yields false or undefined ends it too, and nothing is uploaded.
    if (!this.photos.requireAny() || !(await this.askToSave())) return;
    await this.requests.send(
      () => this.upload(),
      () => void this.modals.openGenericMessage({ title: 'Documentos enviado com sucesso!' }),
    );
  });

  private askToSave(): Promise<boolean | undefined> {
    return this.modals.present<boolean>('InfoModalPage', {
      title: 'Atenção!',
      info: 'Deseja realmente salvar os documentos anexados?',
      buttonTitle: 'Sim!',
      destroyButtonTitle: 'Não',
      showDismiss: true,
    });
  }

  private async upload(): Promise<void> {
    await this.photos.send(known(this.passenger()).id);
    // The count is taken after the upload has succeeded. One photo sends no note; two are enough,
    // even where an adult has three slots. Without `docs` or a traveller the upload is all that
    // happens.
    if (!this.docs() || !this.traveller || this.photos.count() < ENOUGH) return;
    // The photos have arrived, whatever becomes of this note.
    this.routes.registerDocs({ idUsuario: this.traveller.id, tipo: 2 }).catch(() => undefined);
  }
}
