/*
 * Shows the message from `params` with one button at most. When `atualizacao` is set, the button
 * leads to the store; otherwise Android gets one that closes the app, and other platforms get
 * none. The page offers no navigation of its own.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { AppConstants } from '../../core/app-constants';
import { InappBrowserPlugin } from '../../core/device/inapp-browser-plugin';
import { MarketPlugin } from '../../core/device/market-plugin';
import { VersionCheck } from '../../core/users/routes-provider';

/** Stops a version of the app that the server no longer accepts. There is no way past it. */
@Component({
  selector: 'page-init-app',
  template: `
    <main class="page centered">
      <span class="spring"></span>
      <img src="assets/images/logo.svg" alt="" width="96" />
      <h1>{{ params()?.mensagem }}</h1>
      <span class="spring"></span>
      @if (updated()) {
        <button type="button" class="button" (click)="update()">Atualizar</button>
      } @else if (isAndroid) {
        <button type="button" class="button" (click)="fecharApp()">Sair</button>
      }
    </main>
  `,
  styles: `
    /* A long message must not push the only button out of reach. */
    :host {
      display: block;
      overflow-y: auto;
    }
  `,
})
export class InitAppPage {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly market = inject(MarketPlugin);

  readonly params = input<VersionCheck>();

  /**
   * Capacitor can close an app on Android but not on iOS, hence no exit button there.
   */
  protected readonly isAndroid = Capacitor.getPlatform() === 'android';
  /**
   * While `params` is missing this is false, so no update is offered on a guess.
   */
  protected readonly updated = computed(() => Boolean(this.params()?.atualizacao));

  protected update(): void {
    if (Capacitor.isNativePlatform()) void this.market.openMarket();
    // A browser has no store of its own, but can show the store's page.
    else this.browser.open(AppConstants.LINK_MARKET.Android);
  }

  protected async fecharApp(): Promise<void> {
    // Imported on the tap, as nothing else on this page needs the plugin.
    const { App } = await import('@capacitor/app');
    await App.exitApp();
  }
}
