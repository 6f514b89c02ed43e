/*
 * Shows an accepted transfer in three cards: the request, the trip that was given up and the one
 * that replaces it. The values come ready formatted and are put out as they are. The status badge
 * is fixed text and reads no field, so the component fits just a request whose state is accepted;
 * the transfer page makes that choice before it draws this one. The terms are not part of the
 * cards and open in a sheet of their own.
 */
import { Component, inject, input } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { StatusBadge } from '../../../shared/components/status-badge';
import { ValueLine } from '../../../shared/components/value-line';
import { TripTransferRequest } from './transf-trip-route';

/** An accepted transfer: the request, the trip that is left, and the new one. */
@Component({
  selector: 'transf-trip-historic',
  imports: [StatusBadge, ValueLine],
  host: { class: 'stack' },
  template: `
    @let request = contract();
    <section class="card">
      <h2>Destino: {{ request.destino }}</h2>
      <value-line label="Solicitação:">#{{ request.solicitacaoId }}</value-line>
      <value-line label="Data solicitação:">{{ request.dataCadastroFormatada }}</value-line>
      <value-line label="Status:"><status-badge tone="ok">Aceito</status-badge></value-line>
      @if (request.dataConfirmacaoFormatada) {
        <value-line label="Aceito em:">{{ request.dataConfirmacaoFormatada }}</value-line>
      }
      <button type="button" class="link" (click)="openTerms()">Ler termos</button>
    </section>
    <section class="card">
      <h2>Transferido de:</h2>
      <value-line label="Período:">
        De {{ request.dataViagemDeFormatada }} Até {{ request.dataViagemAteFormatada }}
      </value-line>
      <value-line label="Hotel:">{{ request.hotelAtual }}</value-line>
    </section>
    <section class="card">
      <h2>Transferido para:</h2>
      <value-line label="Período:">
        De {{ request.dataTransferenciaDeFormatada }} Até {{ request.dataTransferenciaAteFormatada }}
      </value-line>
      <value-line label="Hotel:">{{ request.hotel }}</value-line>
    </section>
  `,
  styles: `
    .card {
      display: grid;
      gap: 8px;
      overflow-wrap: anywhere;
    }
    h2 {
      font-size: var(--type-18);
    }
    .link {
      justify-self: start;
      margin: -4px -8px -8px;
    }
  `,
})
export class TransfTripHistoric {
  private readonly modals = inject(ModalInjectable);

  /**
   * The date of acceptance may be missing, above all right after accepting in the app, when the
   * page changes the state alone and loads nothing anew. Its line is then left out.
   */
  readonly contract = input.required<TripTransferRequest>();

  /**
   * The sheet is opened by its key in the page table, and the property name has to match the
   * sheet's input. Both are called contract but differ in content: here it is the whole request,
   * there just the markup of its terms.
   */
  protected openTerms(): void {
    this.modals.presentOnce('TransfTripTermnsPage', { contract: this.contract().textoSolicitacao });
  }
}
