import { Component, computed, input } from '@angular/core';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { CarouselSliderComponent } from '../../../shared/components/carousel-slider';
import { ServerMarkup } from '../../../shared/components/server-markup';

/** A piece of the older presentation. An empty path means no picture. */
export interface ProposalBlock {
  template: string;
  titulo?: string;
  texto?: string;
  imagem?: string;
  itens?: ProposalBlockItem[];
  /** Markup. */
  mochilaTexto?: string;
  passageiroTexto?: string;
  observacoes?: string;
  /** Paths of pictures. */
  mochila?: string;
  passageiro?: string;
}

export interface ProposalBlockItem {
  imagem?: string;
  titulo?: string;
  texto?: string;
  /** On a full slide these, and the title, are markup. */
  subtitulo?: string;
  apoio?: string;
  periodo?: string;
  /** "pequeno" or "grande". */
  tamanho?: string;
}

/** Draws a block by its kind; one of an unknown kind takes no room. */
@Component({
  selector: 'proposal-block',
  templateUrl: './proposal-block.html',
  styleUrl: './proposal-block.css',
  imports: [AssetIcon, CarouselSliderComponent, ServerMarkup],
})
export class ProposalBlockComponent {
  readonly block = input.required<ProposalBlock>();
  /** Where the addresses of the pictures begin. */
  readonly bucket = input.required<string>();

  protected readonly pictures = computed(() =>
    (this.block().itens ?? []).flatMap(({ imagem }) => (imagem ? { url: imagem } : [])),
  );
}
