/*
 * Shows one photo, found by its own id and that of the check-in, and passes it on through the
 * sharing plugin. Loading puts caption and address into one signal, which the template shows and
 * `share` reads at the moment of the tap. Sharing takes two steps: the picture is downloaded to a
 * file, then that file is shared with a text. How the file is named and what the text says is
 * decided by the photo rules.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { DeviceInformation } from '../../../core/device/device-information';
import { FilePathPlugin } from '../../../core/device/file-path-plugin';
import { SocialSharingPlugin } from '../../../core/device/social-sharing-plugin';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { ToolParams } from '../tool-params';
import { FotovraRoute } from './fotovra-route';
import { downloadAddress, sharedFileName, sharedText } from './photo-rules';

const NOT_LOADED = 'Houve um erro ao listar informações da imagem';

/** One photo of the feed with its caption, to pass on. */
@Component({
  selector: 'page-image-view-fotvra',
  imports: [AssetIcon, IonContent, TranslatePipe],
  template: `
    <ion-content>
      <h1 class="visually-hidden">Foto da viagem</h1>
      <div class="poster">
        <button type="button" class="icon-button" aria-label="Fechar" (click)="close()">
          <asset-icon name="closeUi" />
        </button>
        <figure>
          @if (imageFotovra().url; as url) {
            <img alt="Foto da viagem" [src]="url" />
          }
          <figcaption>{{ imageFotovra().texto }}</figcaption>
        </figure>
        <button type="button" class="button" (click)="share()">
          <asset-icon name="share" />
          {{ 'TEXT.shareButtom' | translate }}
        </button>
      </div>
    </ion-content>
  `,
  styleUrl: '../poster.css',
  styles: `
    div.poster {
      min-height: 100%;
      padding-bottom: calc(24px + env(safe-area-inset-bottom));
      background: var(--ink);
    }
    .icon-button {
      align-self: flex-end;
      margin-right: -12px;
    }
    figure {
      margin: auto -20px;
    }
    img {
      display: block;
      width: 100%;
      max-height: 68vh;
      object-fit: contain;
    }
    figcaption {
      padding: var(--space) 20px;
      font-size: var(--type-17);
      text-align: center;
      overflow-wrap: anywhere;
    }
  `,
})
export class ImageViewFotvraPage implements OnInit {
  private readonly route = inject(FotovraRoute);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalInjectable);
  private readonly files = inject(FilePathPlugin);
  private readonly sharing = inject(SocialSharingPlugin);
  private readonly device = inject(DeviceInformation);
  private readonly requests = pageRequests();

  readonly params = input<ToolParams & { id?: number }>();
  /**
   * An empty object until the answer arrives, so the template can read both fields without a
   * check. The image is left out as long as `url` is missing.
   */
  protected readonly imageFotovra = signal<{ texto?: string; url?: string }>({});

  ngOnInit(): void {
    const { checkinId, id } = this.params() ?? {};
    // Both ids are parts of the request's path. Only undefined is refused, so 0 passes.
    if (checkinId === undefined || id === undefined) return this.modals.openModalErro(NOT_LOADED);
    void this.requests.load(
      () => this.route.getImageText(checkinId, id),
      ({ texto, foto }) => {
        // The detail holds its pictures as a list, of which the first is shown. A missing `foto`,
        // an empty list and an entry without `url` all end as undefined here.
        const url = foto?.[0]?.url;
        // Set before the check that follows, so a caption still appears when the photo has no
        // address and the error opens.
        this.imageFotovra.set({ texto, url });
        if (!url) this.modals.openModalErro(NOT_LOADED);
      },
      { failed: (failure) => this.requests.tell(failure, NOT_LOADED) },
    );
  }

  /**
   * Reads the signal once for both steps, so that the file and its text belong to the same photo.
   */
  protected share(): void {
    const { texto, url = '' } = this.imageFotovra();
    // The encoded address is used for the download, the raw one for the name: '/festa branca.png'
    // is fetched as '/festa%20branca.png' and kept as 'imageShare.png'. The second function
    // receives the file that the first one resolves to, so the order is fixed.
    void this.requests.send(
      () => this.files.downloadPicture(downloadAddress(url), sharedFileName(url)),
      (file) => this.sharing.shareFile(file, sharedText(this.device.platform, texto, url)),
      { failed: () => this.modals.openModalGenericError('Não foi possivel compartilhar a imagem') },
    );
  }

  protected close(): void {
    void this.stack.back();
  }
}
