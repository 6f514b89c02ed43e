import { computed, inject, signal } from '@angular/core';
import { CameraPlugin, DOCUMENT_SIZE } from '../../../core/device/camera-plugin';
import { DeviceFailure, isCancelled } from '../../../core/device/device-failure';
import { DeviceInformation } from '../../../core/device/device-information';
import { Alerts } from '../../../core/feedback/alerts';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { accepted } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { DocumentUploads } from '../../../core/passenger/document-uploads';
import { Texts } from '../../../core/text/texts';
import { RoutesProvider } from '../../../core/users/routes-provider';
import { DocumentCard, DocumentSlot, emptyCard, withStored } from './document-cards';

export interface DocumentPhotoRules {
  /** Where a new photo is shown for approval first. Everywhere, unless said otherwise. */
  confirm?: 'always' | 'Android';
  /** What the server holds can be neither replaced nor deleted. */
  final?: boolean;
}

/**
 * A set of document photos, from the camera to the passenger's file. A page makes one while it is constructed, shows a
 * `photo-card` for each of `cards`, and runs `load` and `send` as its own requests.
 */
export class DocumentPhotos {
  private readonly alerts = inject(Alerts);
  private readonly camera = inject(CameraPlugin);
  private readonly device = inject(DeviceInformation);
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly routes = inject(RoutesProvider);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);
  private readonly uploads = inject(DocumentUploads);
  private paxId?: number;
  private readonly held = signal<readonly DocumentCard[]>([]);

  readonly cards = this.held.asReadonly();
  /** How many cards show a photo, new or stored. */
  readonly count = computed(() => this.cards().filter(({ file }) => file).length);
  readonly complete = computed(() => this.count() === this.cards().length);

  constructor(
    slots: readonly DocumentSlot[],
    readonly rules: DocumentPhotoRules = {},
  ) {
    this.held.set(slots.map(emptyCard));
  }

  /** Shows what the server holds. `more` are cards that only some passengers get. */
  async load(paxId: number, more: readonly DocumentSlot[] = []): Promise<void> {
    this.paxId = paxId;
    this.held.update((cards) => [
      ...cards,
      ...more.filter((slot) => !cards.some(({ type }) => type === slot.type)).map(emptyCard),
    ]);
    const documents = await this.routes.getPaxDocuments(paxId);
    this.held.update((cards) => cards.map((card) => withStored(card, documents, this.rules.final ?? false)));
  }

  /** Uploads the new photos. Rejects when one of them was not taken; the next call sends only those. */
  async send(paxId: number): Promise<void> {
    await this.uploads.postDocuments(this.cards(), paxId, (card) => this.put({ ...card, alreadyExists: true }));
    // The list gives the ids to delete by. The photos have arrived, with or without it.
    if (!this.rules.final) await this.load(paxId).catch(() => undefined);
  }

  /** Whether there is a photo at all. When there is none, the person is told. */
  requireAny(): boolean {
    if (this.count() > 0) return true;
    void this.tell('TEXT.selectDocuments');
    return false;
  }

  readonly take = singleRun(async (card: DocumentCard) => {
    try {
      const file = await this.approvedPhoto();
      // The list may have come while the camera was open.
      const stored = this.cards().find(({ type }) => type === card.type)?.alreadyExists;
      if (file && !(stored && this.rules.final)) this.put({ ...emptyCard(card), file });
    } catch (failure) {
      if (isCancelled(failure)) return;
      if (!(failure instanceof DeviceFailure && failure.permission)) this.modals.openModalErro();
      else if (await this.tell('TEXT.permissions.txt3', false)) await this.stack.push('PermissionPage');
    }
  });

  readonly delete = singleRun(async (card: DocumentCard) => {
    const { ids } = card;
    if (!ids) return;
    const sure = await this.alerts.choose({
      title: 'Deseja deletar o documento?',
      message: '',
      options: [
        { text: 'Deletar', value: true },
        { text: 'Cancelar', value: false },
      ],
    });
    if (!sure) return;
    await this.requests.send(
      async () => {
        // The one on screen goes last: those that it has replaced must not come back in its place.
        for (const id of ids) await accepted(this.routes.deletarDocumento(id));
      },
      () => this.put(emptyCard(card)),
      { renew: () => this.paxId && this.load(this.paxId).catch(() => undefined) },
    );
  });

  /** Nothing when the person left the question without an answer. */
  private async approvedPhoto(): Promise<string | undefined> {
    const file = await this.camera.openCamera(false, DOCUMENT_SIZE);
    if (this.rules.confirm === 'Android' && this.device.platform !== 'Android') return file;
    const answer = await this.modals.openConfirmImage(file);
    if (!answer) return undefined;
    return answer.confirm ? file : this.approvedPhoto();
  }

  private tell(message: string, dismissable = true): Promise<boolean | undefined> {
    return this.alerts.choose({
      title: this.texts.of('TEXT.ops'),
      message: this.texts.of(message),
      options: [{ text: this.texts.of('TEXT.ok'), value: true }],
      dismissable,
    });
  }

  private put(changed: DocumentCard): void {
    this.held.update((cards) => cards.map((card) => (card.type === changed.type ? changed : card)));
  }
}
