import { Injectable, Injector, WritableSignal, afterNextRender, inject } from '@angular/core';
import { LoadingEvent } from '../feedback/loading-event';
import { ScreenshotPlugin } from './screenshot-plugin';
import { SocialSharingPlugin } from './social-sharing-plugin';

/** Shares a region of the screen as a picture. What carries `data-no-capture`, such as the button, is not in it. */
@Injectable({ providedIn: 'root' })
export class ScreenShare {
  private readonly injector = inject(Injector);
  private readonly loading = inject(LoadingEvent);
  private readonly screenshot = inject(ScreenshotPlugin);
  private readonly sharing = inject(SocialSharingPlugin);
  private capturing = false;

  /**
   * `printMode` is true while the picture is taken, for a page that looks different in it. Rejects when the capture
   * or the share sheet fails, and with `needsPictures` also when a picture in the region can't be had.
   */
  async share(region: Element, printMode?: WritableSignal<boolean>, needsPictures?: boolean): Promise<void> {
    if (this.capturing) return;
    await this.sharing.share(await this.loading.during(() => this.capture(region, printMode, needsPictures)));
  }

  private async capture(
    region: Element,
    printMode?: WritableSignal<boolean>,
    needsPictures?: boolean,
  ): Promise<string> {
    this.capturing = true;
    printMode?.set(true);
    try {
      await new Promise<void>((drawn) => afterNextRender(drawn, { injector: this.injector }));
      // What unfolds for the picture must have ended unfolding. What turns for ever cannot be finished.
      for (const animation of region.getAnimations({ subtree: true })) {
        if (animation instanceof CSSTransition) animation.finish();
      }
      return await this.screenshot.captureRegion(region, needsPictures);
    } finally {
      printMode?.set(false);
      this.capturing = false;
    }
  }
}
