/*
 * Lists a product's sections under headings that fold, with a divider before every section but the
 * first. A heading's event goes to `toggle`, which updates the signal of folded sections, and the
 * template looks each section up in that signal. Icon, description and bullets appear only where
 * the section has them. Without sections the whole element is hidden.
 */
import { Component, input, signal } from '@angular/core';
import { FoldHeading } from '../../shared/components/fold-heading';
import { ServerMarkup } from '../../shared/components/server-markup';
import { DividerComponent } from '../components/divider-component';
import { CarouselComponent } from './carousel-component';
import { EcommerceAccordionListComponent } from './ecommerce-accordion-list-component';
import { ProductSection, ProductTemplate } from './product-records';

/** What there is to know of a product, in sections that each fold by themselves. */
@Component({
  selector: 'secao-component',
  imports: [CarouselComponent, DividerComponent, EcommerceAccordionListComponent, FoldHeading, ServerMarkup],
  host: { class: 'rows', '[hidden]': '!template().secoes?.length' },
  template: `
    @for (section of template().secoes; track $index) {
      @let isFolded = folded().includes(section);
      @if (!$first) {
        <divider-component />
      }
      <fold-heading [folded]="isFolded" (foldedChange)="toggle(section)">
        @if (section.iconeTitulo) {
          <img alt="" [src]="section.iconeTitulo" />
        }
        <server-markup [html]="section.titulo" />
      </fold-heading>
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
    img {
      width: 26px;
      height: 26px;
      object-fit: contain;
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

  /**
   * Holds the section objects themselves, compared by identity, so two sections with the same
   * title fold apart. It starts empty, and a template that brings new objects finds none of them
   * folded.
   */
  protected readonly folded = signal<readonly ProductSection[]>([]);

  protected toggle(section: ProductSection): void {
    // A new array is made each time, since a signal given the same array again would notify
    // nobody. With [A, B], toggling A gives [B]; toggling it again gives [B, A]. The order has no
    // meaning, as only `includes` is asked.
    this.folded.update((all) => (all.includes(section) ? all.filter((each) => each !== section) : [...all, section]));
  }
}
