import { Component, input, signal } from '@angular/core';
import { AssetIcon } from '../../shared/components/asset-icon';
import { ServerMarkup } from '../../shared/components/server-markup';
import { DividerComponent } from '../components/divider-component';
import { CarouselComponent } from './carousel-component';
import { EcommerceAccordionListComponent } from './ecommerce-accordion-list-component';
import { ProductSection, ProductTemplate } from './product-records';

/** What there is to know of a product, in sections that each fold by themselves. */
@Component({
  selector: 'secao-component',
  imports: [AssetIcon, CarouselComponent, DividerComponent, EcommerceAccordionListComponent, ServerMarkup],
  host: { class: 'rows', '[hidden]': '!template().secoes?.length' },
  template: `
    @for (section of template().secoes; track $index) {
      @let isFolded = folded().includes(section);
      @if (!$first) {
        <divider-component />
      }
      <button type="button" class="row" [attr.aria-expanded]="!isFolded" (click)="toggle(section)">
        @if (section.iconeTitulo) {
          <img alt="" [src]="section.iconeTitulo" />
        }
        <server-markup class="grow" [html]="section.titulo" />
        <asset-icon name="chevron" [class]="isFolded ? 'collapsed' : 'notCollapsed'" />
      </button>
      <ecommerce-accordion-list [expanded]="isFolded">
        @if (section.descricao) {
          <p>{{ section.descricao }}</p>
        }
        <carousel-component [contentSlide]="section.imagens" />
        @if (section.marcadores?.length) {
          <ul>
            @for (bullet of section.marcadores; track $index) {
              <li><server-markup [html]="bullet.descricao" /></li>
            }
          </ul>
        }
      </ecommerce-accordion-list>
    }
  `,
  styles: `
    .row {
      border: 0;
      font-size: 17px;
      font-weight: 600;
    }
    img {
      width: 26px;
      height: 26px;
      object-fit: contain;
    }
    asset-icon {
      rotate: 90deg;
      transition: rotate 150ms;
    }
    .notCollapsed {
      rotate: -90deg;
    }
    ul {
      display: grid;
      gap: 8px;
      margin: 0;
      padding-inline-start: 20px;
    }
  `,
})
export class SecaoComponent {
  readonly template = input<ProductTemplate>({});

  protected readonly folded = signal<readonly ProductSection[]>([]);

  protected toggle(section: ProductSection): void {
    this.folded.update((all) => (all.includes(section) ? all.filter((each) => each !== section) : [...all, section]));
  }
}
