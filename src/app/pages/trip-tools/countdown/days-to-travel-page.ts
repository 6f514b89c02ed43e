/*
 * Counts down to the date of the trip and keeps the shown columns current with a timer. Entering
 * the view computes the time left and plans the next pass, and every pass plans another. The
 * columns are derived from that value, so setting it is enough to redraw them. Leaving the view or
 * destroying the page has to stop the timer, or the chain would run on.
 */
import { Component, OnDestroy, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pictureShare } from '../../../core/device/picture-share';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { Countdown, Utils } from '../../../core/text/utils';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { ToolParams } from '../tool-params';
import { countdownColumns } from './countdown-columns';

/** Counts down to the trip, as a picture to pass on. */
@Component({
  selector: 'page-days-to-travel',
  templateUrl: './days-to-travel-page.html',
  styleUrls: ['../poster.css', './days-to-travel-page.css'],
  imports: [AssetIcon, IonContent, TranslatePipe],
})
export class DaysToTravelPage implements OnDestroy {
  private readonly stack = inject(PageStack);
  protected readonly picture = pictureShare({ needsPictures: true });
  private nextCount?: ReturnType<typeof setTimeout>;

  readonly params = input<ToolParams>();
  protected readonly travelDays = signal<Countdown | undefined>(undefined);
  protected readonly columns = computed(() => {
    const left = this.travelDays();
    return left && countdownColumns(left);
  });

  /**
   * Ionic calls this on each entry, also on a return to a page that was kept in the stack, so the
   * count starts again after leaving has stopped it.
   */
  ionViewWillEnter(): void {
    this.getCountDate();
  }

  ionViewWillLeave(): void {
    clearTimeout(this.nextCount);
  }

  /** A restart takes the page away without its leaving. */
  ngOnDestroy(): void {
    this.ionViewWillLeave();
  }

  protected backTo(): void {
    void this.stack.back();
  }

  private getCountDate(): void {
    this.travelDays.set(Utils.counterDays(this.params()?.dataProposta));
    // Drops a pass that is still planned, so that entering twice can't leave two chains running
    // side by side.
    clearTimeout(this.nextCount);
    // The delay is chosen anew at each pass, after the value is set. With 0 days left the seconds
    // are on display, so it is 1000 ms; with 3 days left minutes are the smallest unit and 60
    // seconds will do. Without a value the slow pace applies too.
    this.nextCount = setTimeout(() => this.getCountDate(), this.travelDays()?.days === 0 ? 1000 : 60_000);
  }
}
