/*
 * Draws the top of a product page from its template: the picture with two buttons, then the
 * description as a card pulled 32px up over the picture's lower edge. The buttons act on the page
 * stack and the modals directly, so the parent has no event to handle. Without a picture the band
 * shrinks from 200px to 104px, plus the inset at the top, and keeps the buttons.
 */
import { Component, inject, input } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { PageStack } from '../../core/navigation/page-stack';
import { AssetIcon } from '../../shared/components/asset-icon';
import { ServerMarkup } from '../../shared/components/server-markup';
import { ProductTemplate } from './product-records';

/** The head of a product: its picture, with the way back and the help on it, and what it is. */
@Component({
  selector: 'cabecalho-component',
  imports: [AssetIcon, ServerMarkup],
  template: `
    <div class="picture" [class.bare]="!template().imagemCabecalho">
      @if (template().imagemCabecalho; as picture) {
        <img alt="" [src]="picture" />
      }
      <div class="bar">
        <button
          type="button"
          class="icon-button"
          aria-label="Voltar"
          [id]="'voltar' + numeroPagina()"
          (click)="stack.back()"
        >
          <asset-icon name="back" />
        </button>
        <button type="button" class="icon-button" aria-label="Ajuda" (click)="modals.openModalInformationCrm()">
          <asset-icon name="question" />
        </button>
      </div>
    </div>
    @if (template().descricao; as descricao) {
      <server-markup class="card centered" [html]="descricao" />
    }
  `,
  styleUrl: './over-picture.css',
  styles: `
    .picture {
      position: relative;
      height: calc(200px + env(safe-area-inset-top));
      margin-inline: -20px;
      background: var(--ocean-pale);
    }
    .bare {
      height: calc(104px + env(safe-area-inset-top));
    }
    .card {
      position: relative;
      margin-top: -32px;
    }
  `,
})
export class CabecalhoComponent {
  /**
   * Protected, like `stack`, because the template uses it and can't reach private members.
   */
  protected readonly modals = inject(ModalInjectable);
  protected readonly stack = inject(PageStack);

  readonly template = input<ProductTemplate>({});
  /**
   * Ends the id of the back button, as in "voltar3", which tells apart pages that lie in the stack
   * together with different numbers.
   */
  readonly numeroPagina = input(0);
}
