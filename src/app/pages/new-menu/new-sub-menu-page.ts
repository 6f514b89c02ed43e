/*
 * Shows the list below one menu entry and passes each chosen item to SubMenuNavigation together
 * with the parent entry and the shared page parameters. The passenger is read from secure storage
 * on init, and the header follows once it arrives. On the first entry the page tidies the stack,
 * leaves again if it was given no entry, or opens the search result it was given.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { singleRun } from '../../core/feedback/single-run';
import { MenuItem, MenuParams } from '../../core/menu/menu-records';
import { PageStack } from '../../core/navigation/page-stack';
import { Passenger } from '../../core/session/session-records';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { Texts } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { MenuSearchOption } from './menu-search';
import { SubMenuNavigation } from './sub-menu-navigation';

/** The entries below one entry of the home, under a picture that makes room as the list is scrolled. */
@Component({
  selector: 'page-new-sub-menu',
  templateUrl: './new-sub-menu-page.html',
  styleUrl: './new-sub-menu-page.css',
  imports: [AssetIcon, EmptyState, IonContent],
  providers: [SubMenuNavigation],
})
export class NewSubMenuPage implements OnInit, ViewDidEnter {
  private readonly navigation = inject(SubMenuNavigation);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);

  /** The entry of the home. */
  readonly param = input<MenuItem>();
  readonly pageParams = input<MenuParams>();
  /** What the search found; it opens by itself. */
  readonly optionNavigate = input<MenuSearchOption>();
  /** Nothing but the first page stays below this one. */
  readonly removePage = input(false);

  private readonly passenger = signal<Passenger | undefined>(undefined);
  /**
   * ionViewDidEnter fires again on the way back from a page above. Without this flag a search
   * result would reopen and trap the user.
   */
  private entered = false;

  protected readonly responsible = computed(() => Boolean(this.passenger()));
  protected readonly headerTitle = computed(() => this.translateHeader());
  protected readonly picture = computed(() => {
    const controller = this.param()?.controller;
    if (!controller) return null;
    // Both controllers share one picture: 'MyOrderTemp' gives assets/images/submenu/MyOrder.svg.
    const name = controller === 'MyOrderTemp' ? 'MyOrder' : controller;
    // Encoding keeps a quote or a slash in the name from ending the url() or changing the folder.
    return `url("assets/images/submenu/${encodeURIComponent(name)}.svg")`;
  });

  async ngOnInit(): Promise<void> {
    try {
      this.passenger.set((await this.secureStorageProvider.storageDecrypt()).passageiro);
    } catch {
      // Without a record the titles name no passenger.
    }
  }

  async ionViewDidEnter(): Promise<void> {
    if (this.entered) return;
    this.entered = true;
    // Without an entry there is nothing to list, so the stack is cut to its first page before
    // going back.
    if (this.removePage() || !this.param()) await this.stack.keepFirst();
    if (!this.param()) {
      await this.stack.back();
      return;
    }
    const entry = this.optionNavigate()?.entry;
    // includes() compares by identity: the entry must be the same object as in this list, not an
    // equal copy.
    if (entry && this.param()?.subMenu?.includes(entry)) await this.navigate(entry);
  }

  protected readonly navigate = singleRun((entry: MenuItem) =>
    this.navigation.open(entry, this.param(), this.pageParams()),
  );

  protected goBack(): void {
    void this.stack.back();
  }

  private translateHeader(): string {
    const { controller, descricao = '' } = this.param() ?? {};
    if (controller === 'Destiny') {
      const { artigo, preposicao, destinoNome } = this.pageParams() ?? {};
      // A teacher's own record stands for a passenger without a name.
      const name = this.passenger()?.nome;
      // With the name 'Sofia' and artigo 'da' this gives 'Viagem da Sofia'; with no name, 'em' and
      // 'Porto Seguro' give 'em Porto Seguro'. Lacking both, the entry's own title is used.
      const words = name
        ? [this.texts.of('TEXT.menu.Journey'), artigo, name]
        : destinoNome && [preposicao, destinoNome];
      return words ? words.filter(Boolean).join(' ') : descricao;
    }
    const key = `TEXT.menu.${controller}`;
    return this.texts.has(key) ? this.texts.of(key) : descricao;
  }
}
