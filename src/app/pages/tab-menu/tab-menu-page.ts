import { Component, computed, inject, input } from '@angular/core';
import { PageStack } from '../../core/navigation/page-stack';
import { SuperTabMenuSettings } from '../../core/navigation/super-tab-menu-settings';
import { AssetIcon } from '../../shared/components/asset-icon';
import { TabStack } from './tab-stack';

/** The three tabs. Each keeps a stack of its own, made at the first visit. */
@Component({
  selector: 'page-tab-menu',
  templateUrl: './tab-menu-page.html',
  styleUrl: './tab-menu-page.css',
  imports: [AssetIcon, TabStack],
})
export class TabMenuPage {
  private readonly stack = inject(PageStack);
  protected readonly tabs = inject(SuperTabMenuSettings);

  readonly travelId = input<number | null>(null);

  protected readonly menuItens = [
    { page: 'NewMenuPage', icon: 'home', label: 'Início' },
    { page: 'FunctionalitiesPage', icon: 'menu', label: 'Mais opções' },
    { page: 'NotificationPage', icon: 'bell', label: 'Notificações' },
  ];
  protected readonly params = computed(() => ({ travelId: this.travelId() }));
  /** Pages above a tab's first one have the whole screen, unless they are a home. */
  protected readonly barShown = computed(
    () => this.tabs.toolbarShown() && (this.stack.depth() <= 1 || this.tabs.homeInFront()),
  );

  constructor() {
    this.tabs.slideHome();
    this.tabs.showToolbar(true);
  }
}
