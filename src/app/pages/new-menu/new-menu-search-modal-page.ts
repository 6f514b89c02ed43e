import { Component, ElementRef, computed, inject, input, signal, viewChild } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { MenuResponse } from '../../core/menu/menu-records';
import { AssetIcon } from '../../shared/components/asset-icon';
import { MenuSearchOption, findOptions, searchOptions } from './menu-search';

/** Finds an entry of the home by a part of its title; the answer is the chosen one. */
@Component({
  selector: 'page-new-menu-search-modal',
  templateUrl: './new-menu-search-modal-page.html',
  styleUrl: './new-menu-search-modal-page.css',
  imports: [AssetIcon],
  host: { '[style.--top.px]': 'top()' },
})
export class NewMenuSearchModalPage implements ViewDidEnter {
  private readonly dialog = inject(IonModalToken);

  readonly menu = input<MenuResponse>();
  /** Where the home's search button stands; the field comes from there. */
  readonly top = input(40);

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private readonly items = computed(() => searchOptions(this.menu()));

  protected readonly query = signal('');
  protected readonly found = computed(() => findOptions(this.items(), this.query()));

  constructor() {
    // The home stays in sight behind the results.
    this.dialog.style.setProperty('--background', 'transparent');
  }

  ionViewDidEnter(): void {
    this.field().nativeElement.focus();
  }

  protected selectOption(option: MenuSearchOption): void {
    void this.dialog.dismiss(option);
  }

  protected closeModal(): void {
    void this.dialog.dismiss();
  }
}
