import { Signal, inject, signal } from '@angular/core';
import { ModalInjectable } from '../feedback/modal-injectable';
import { pageRequests } from '../feedback/page-requests';
import { ScreenShare } from './screen-share';

export interface PictureShare {
  /** True while the picture is taken. */
  readonly sharing: Signal<boolean>;
  share(region: Element): void;
}

/**
 * For a page that is passed on as a picture. One that is nothing without the pictures in it, such as a poster, needs
 * them. To be called while the page is constructed.
 */
export function pictureShare({ needsPictures = false } = {}): PictureShare {
  const screen = inject(ScreenShare);
  const modals = inject(ModalInjectable);
  const requests = pageRequests();
  const sharing = signal(false);
  return {
    sharing,
    share: (region) =>
      void requests.send(() => screen.share(region, sharing, needsPictures), undefined, {
        overlay: false,
        failed: () => modals.openModalGenericError('Tente novamente em alguns minutos'),
      }),
  };
}
