/*
 * Starts a purchase against a stubbed shop whose suggestions take a given number of seconds, then
 * checks which page opens and how many failures are reported. A fake clock lets the seconds pass
 * at once.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { PageStack } from '../../core/navigation/page-stack';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';
import { TratamentoOcorrencias } from '../purchase/tratamento-ocorrencias';
import { ProductBuying } from './product-buying';

/**
 * `ProductBuying` injects its services in field initialisers, so a component has to construct it.
 */
@Component({ template: '' })
class Page {
  readonly buying = new ProductBuying(() => 1);
}

describe('what goes with the trip', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it.each([
    ['is offered by a slow server', 12, 'EcommerceProdutoPage', 0],
    ['keeps nobody from buying the trip where it can’t be had', 50, 'MetodosPagamentoPage', 1],
  ])('%s', async (_, seconds, next, failures) => {
    const failed = vi.fn();
    const push = vi.fn();
    const shop = {
      // Without an `idSessaoCompra`, `beginWalk` would throw before it asks for suggestions.
      adicionarItemCarrinhoCompra: async () => ({ idSessaoCompra: 7 }),
      getProdutosSugerido: () =>
        new Promise((resolve) => setTimeout(resolve, seconds * 1000, [{ idProduto: 8, nome: 'Kit' }])),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: EcommerceProdutoService, useValue: shop },
        { provide: ModalErrorService, useValue: { asAlert: { failed } } },
        { provide: ModalInjectable, useValue: {} },
        { provide: PageStack, useValue: { push } },
        { provide: TratamentoOcorrencias, useValue: { tratamentoOcorrencias: () => false } },
      ],
    });
    // Not awaited, because it can only finish once the fake clock below moves.
    void TestBed.createComponent(Page).componentInstance.buying.adicionarProposta('TVR1');
    // Twenty seconds lie past the limit of 15 for suggestions. Those due after 12 have arrived, so
    // product 8 opens; those due after 50 have not, so one failure is reported and the payment
    // page opens.
    await vi.advanceTimersByTimeAsync(20_000);
    expect([push.mock.calls.map(([page]) => page as string), failed.mock.calls.length]).toEqual([[next], failures]);
  });
});
