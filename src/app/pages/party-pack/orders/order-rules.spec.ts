/*
 * Pins down how the lists of purchases turn into free pass flags, and how an order's status and
 * payment type turn into a tone, a label and an action. The raw numbers stand in the tables
 * instead of the constants, so a changed status constant makes a row fail. The rules are plain
 * functions, so nothing has to be mocked.
 */
import { PurchasedPack, PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { freePassFlags, orderAction, orderLook, paymentLabel } from './order-rules';

const pass = (status: number): PurchasedPack[] => [{ id: 1, status, freepass: true }];
const singles = (status: number): PurchasedPack[] => [{ id: 2, status, freepass: false }];

describe('the orders of party packs', () => {
  // A flag needs the right list and the right status together: 859 among pacotesPendentes counts
  // as a purchase, yet as neither pending nor approved.
  it.each<[string, PurchasedPacks, [exists: boolean, pending: boolean, approved: boolean]]>([
    ['no lists', {}, [false, false, false]],
    ['a pending pass', { pacotesPendentes: pass(858) }, [true, true, false]],
    ['an approved pass', { pacotesAprovados: pass(859) }, [true, false, true]],
    ['an approved pass among the pending', { pacotesPendentes: pass(859) }, [true, false, false]],
    ['a pending pass among the approved', { pacotesAprovados: pass(858) }, [true, false, false]],
    ['cancelled passes', { pacotesPendentes: pass(860), pacotesAprovados: pass(860) }, [false, false, false]],
    ['single parties', { pacotesPendentes: singles(858), pacotesAprovados: singles(859) }, [false, false, false]],
  ])('tell the purchase of %s', (_, packs, [compraFreePass, freePassCompraPendente, isfreePasssCompraAprovada]) => {
    expect(freePassFlags(packs)).toEqual({ compraFreePass, freePassCompraPendente, isfreePasssCompraAprovada });
  });

  // Status 879 with type 7 matches no named case and falls to the last branches: refused, and
  // labelled as a card.
  it.each([
    [858, 18, 'waiting', 'Boleto', 'cancel'],
    [858, 1505, 'waiting', 'PIX', 'copyPix'],
    [858, 392, 'waiting', 'Cartão', undefined],
    [859, 18, 'ok', 'Boleto', undefined],
    [860, 1505, 'bad', 'PIX', undefined],
    [879, 7, 'bad', 'Cartão', undefined],
  ])('show status %i paid by %i as %s, %s, offering %s', (status, pagamentoTipoId, tone, label, action) => {
    const order = { id: 1, status, pagamentoTipoId };
    expect([orderLook(status).tone, paymentLabel(order), orderAction(order)]).toEqual([tone, label, action]);
  });
});
