/*
 * Plays the trip's video on a page of its own, with the screen in landscape as long as the page is
 * shown. Entering turns the screen, leaving or being destroyed turns it back, and a flag keeps the
 * way back from running twice.
 */
import { Component, OnDestroy, computed, inject, input } from '@angular/core';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { OrientationPlugin } from '../../../core/device/orientation-plugin';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { VideoFrame } from '../../../shared/components/video-frame';
import { playerAddress } from './offer-rules';

/** The trip's video, with the screen turned on its side. */
@Component({
  selector: 'page-show-video',
  imports: [IonContent, PageHeader, VideoFrame],
  template: `
    <page-header title="TEXT.proposal.iconAlt" />
    <ion-content [scrollY]="false">
      <video-frame label="TEXT.proposal.iconAlt" [url]="link()" [fill]="true" />
    </ion-content>
  `,
})
export class ShowVideoPage implements ViewWillEnter, ViewWillLeave, OnDestroy {
  private readonly orientation = inject(OrientationPlugin);
  private turned = false;

  readonly urlVideo = input<string>();

  protected readonly link = computed(() => playerAddress(this.urlVideo()));

  ionViewWillEnter(): void {
    this.turned = true;
    void this.orientation.setToLandscape();
  }

  ionViewWillLeave(): void {
    // After an ordinary leave the page is destroyed as well, so this runs a second time. It then
    // finds `turned` false and does not touch the orientation of the page that follows.
    if (this.turned) void this.orientation.setToPortrait();
    this.turned = false;
  }

  /** A restart takes the page away without a leave. */
  ngOnDestroy(): void {
    this.ionViewWillLeave();
  }
}
