/*
 * Fetches the photos of one check-in and filters them on the client. Two filter values live side
 * by side: a plain object that the filter page changes, and a signal that the view depends on.
 * When the page is entered, the first is copied into the second if their ids differ, and the shown
 * photos are computed anew. Taps push the viewer or the filter page, handing on the parameters or
 * the filter object.
 */
import { Component, OnInit, computed, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ToolParams } from '../tool-params';
import { FotovraPhoto, FotovraRoute } from './fotovra-route';
import { FotovraFilter, NO_FILTER, photosOfType } from './photo-rules';

const NOT_LISTED = 'Houve um erro ao listar as imagens';

/** The monitors' photos. Every tile has its size beforehand, so only those near the screen are fetched. */
@Component({
  selector: 'page-fotovra',
  imports: [AssetIcon, EmptyState, IonContent, NotLoaded, PageHeader],
  template: `
    <page-header [whose]="params()" title="TEXT.fotovra.title">
      <button type="button" class="link" (click)="filterClick()">
        <asset-icon name="filtro" />
        {{ shownFilter().titulo }}
      </button>
    </page-header>
    <ion-content>
      @if (photos()?.length === 0) {
        <div class="page"><empty-state text="Ainda não há fotos por aqui." /></div>
      } @else if (!photos()) {
        <div class="page"><not-loaded [requests]="requests" /></div>
      }
      <div class="grid">
        @for (photo of photos(); track photo) {
          <button type="button" (click)="imageClick(photo)">
            <img loading="lazy" decoding="async" [src]="photo.url" [alt]="'Foto ' + ($index + 1)" />
          </button>
        }
      </div>
    </ion-content>
  `,
  styles: `
    .link {
      display: flex;
      align-items: center;
      gap: 6px;
      text-decoration: none;
    }
    .grid {
      display: grid;
      grid-template-columns: repeat(3, minmax(0, 1fr));
      gap: 3px;
      max-width: 840px;
      margin: 0 auto;
      padding: 0 3px calc(3px + env(safe-area-inset-bottom));
    }
    .grid button {
      position: relative;
      aspect-ratio: 1;
      padding: 0;
      overflow: hidden;
      border: 0;
      border-radius: 6px;
      background: var(--ocean-pale);
      cursor: pointer;
    }
    .grid button:nth-child(18n + 1),
    .grid button:nth-child(18n + 11) {
      grid-area: span 2 / span 2;
    }
    img {
      position: absolute;
      inset: 0;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class FotovraPage implements OnInit {
  private readonly route = inject(FotovraRoute);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  /** The filter page writes into this very record. */
  private readonly filter: FotovraFilter = { ...NO_FILTER };
  /**
   * The whole list, unfiltered, so that another filter needs no new request. Undefined means that
   * no list has arrived, an empty array that there are no photos.
   */
  private readonly imagesFotvra = signal<readonly FotovraPhoto[] | undefined>(undefined);
  private readonly content = viewChild(IonContent);

  readonly params = input<ToolParams>();
  protected readonly shownFilter = signal(NO_FILTER);
  /**
   * Undefined passes through, so the template can tell a list that is not loaded from one with
   * nothing to show. Of three photos with types 1, 2 and none, filter 1 leaves one and filter 0
   * leaves all three.
   */
  protected readonly photos = computed(() => {
    const all = this.imagesFotvra();
    return all && photosOfType(all, this.shownFilter().id);
  });

  ngOnInit(): void {
    const checkinId = this.params()?.checkinId;
    if (checkinId === undefined) return this.modals.openModalErro(NOT_LISTED);
    void this.requests.load(() => this.route.getImages(checkinId), this.imagesFotvra.set, {
      failed: (failure) => this.requests.tell(failure, NOT_LISTED),
    });
  }

  /**
   * Ionic's hook for each entry of the page, the return from the filter page included, whereas
   * `ngOnInit` runs once per instance.
   */
  ionViewWillEnter(): void {
    // Coming back from a photo, or with the same filter chosen again, keeps the scroll position.
    // On the first entry both ids are 0, so it ends here too.
    if (this.filter.id === this.shownFilter().id) return;
    // A copy, since `filter` is changed in place: if the signal held that same object, the two ids
    // would always be equal and the next choice would go unnoticed.
    this.shownFilter.set({ ...this.filter });
    void this.content()?.scrollToTop();
  }

  /**
   * Only the id of the photo travels on, next to the feed's own parameters. The viewer needs
   * `checkinId` from those as well to ask for the caption.
   */
  protected imageClick({ id }: FotovraPhoto): void {
    void this.stack.push('ImageViewFotvraPage', { params: { ...this.params(), id } });
  }

  /**
   * Hands over the object itself. A spread here would cut the link, and the choice would not come
   * back.
   */
  protected filterClick(): void {
    void this.stack.push('FilterFotovraPage', { params: { filter: this.filter } });
  }
}
