import { Signal, inject, signal } from '@angular/core';
import { ScreenShare } from '../../core/device/screen-share';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';

export interface PictureShare {
  /** True while the picture is taken. */
  readonly sharing: Signal<boolean>;
  share(region: Element): void;
}

/** For a page that is passed on as a poster, which is nothing without its picture. To be called while it is constructed. */
export function pictureShare(): PictureShare {
  const screen = inject(ScreenShare);
  const modals = inject(ModalInjectable);
  const requests = pageRequests();
  const sharing = signal(false);
  return {
    sharing,
    share: (region) =>
      void requests.send(() => screen.share(region, sharing, true), undefined, {
        overlay: false,
        failed: () => modals.openModalGenericError('Tente novamente em alguns minutos'),
      }),
  };
}
