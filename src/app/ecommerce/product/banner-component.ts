/*
 * Fills the screen's cover with a picture, a way back and a button to go on, and derives a heading
 * for screen readers from the description. It keeps no record of whether the cover is showing:
 * "Continuar" calls `turn()` on the slides that the parent hands in.
 */
import { Component, computed, inject, input } from '@angular/core';
import { PageStack } from '../../core/navigation/page-stack';
import { AssetIcon } from '../../shared/components/asset-icon';
import { CoverSlides } from '../../shared/components/cover-slides';
import { ProductTemplate } from './product-records';

/** A product's cover: the first of its page's slides. */
@Component({
  selector: 'banner-component',
  imports: [AssetIcon],
  template: `
    @if (name()) {
      <h1 class="visually-hidden">{{ name() }}</h1>
    }
    @if (template().imagemCapa; as cover) {
      <img alt="" [src]="cover" />
    }
    <div class="filter">
      <button type="button" class="button" (click)="goToSlide()">Continuar</button>
    </div>
    <div class="bar">
      <button type="button" class="icon-button" aria-label="Voltar" (click)="stack.back()">
        <asset-icon name="back" />
      </button>
    </div>
  `,
  styleUrl: './over-picture.css',
  styles: `
    :host {
      position: relative;
      background: var(--ocean-deep);
    }
    .filter {
      position: absolute;
      inset: 0;
      display: flex;
      align-items: flex-end;
      justify-content: center;
      padding: 20px 20px calc(24px + env(safe-area-inset-bottom));
      background: linear-gradient(rgb(16 36 43 / 5%) 55%, rgb(16 36 43 / 70%));
    }
    .button {
      max-width: 520px;
      border-color: var(--white);
    }
  `,
})
export class BannerComponent {
  protected readonly stack = inject(PageStack);

  /**
   * The empty default leaves out both the picture and the heading until there is a product.
   */
  readonly template = input<ProductTemplate>({});
  readonly slides = input.required<CoverSlides>();

  /** Shown in the picture only. The product has no field for it, but its text begins with it. */
  protected readonly name = computed(() => {
    // A missing description is parsed as an empty text, which gives an empty name and so no `h1`.
    const { body } = new DOMParser().parseFromString(this.template().descricao ?? '', 'text/html');
    // Takes the first heading in document order, whatever its level, or else the whole text:
    // "<h2>Kit</h2><p>Azul</p>" gives "Kit", and "Kit azul" without tags stays "Kit azul".
    return (body.querySelector('h1, h2, h3') ?? body).textContent;
  });

  protected goToSlide(): void {
    this.slides().turn();
  }
}
