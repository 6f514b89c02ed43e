/*
 * Checks what `PartyPackService` puts on the wire, by running the real service and route against a
 * fake server in place of `fetch`. Each test calls the service and then reads the recorded
 * requests: the sealed order, the trip taken from the session, and the shape of a refund.
 */
import { TestBed } from '@angular/core/testing';
import { SentRequest, fakeServer } from '../../../testing/fake-server';
import { opened } from '../../../testing/opened-order';
import { SessionStore } from '../session/session-store';
import { PartyPackService } from './party-pack-service';

describe('PartyPackService', () => {
  let requests: SentRequest[];
  let service: PartyPackService;
  let session: SessionStore;

  beforeEach(() => {
    // Every call is answered with an empty object, which is no refusal, so the tests depend on the
    // requests alone.
    const server = fakeServer(() => ({}));
    vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);
    requests = server.requests;
    service = TestBed.inject(PartyPackService);
    session = TestBed.inject(SessionStore);
  });

  it.each(['FESTA10', undefined])("with its coupon %j an order is sealed, and never gets the trip's", async (cupom) => {
    session.setCustom('cupom', { tipoCupom: 'DE' });
    const order = { checkinId: 9, paxId: 40, freepass: true, passeiosBaladas: [1, 2], passeioBaladaPacoteId: 3, cupom };
    // The order is frozen so that sealing it cannot write into the caller's object: such a write
    // would throw in a module.
    await service.orderPartyPack(7, Object.freeze(order));
    expect(requests[0]!.path).toBe('/services/tormi/usuarios/7/passeiosBaladas/pedido');
    // `toEqual` passes over undefined fields, so the second case holds only if the coupon `DE` of
    // the session stayed out of the sealed order.
    expect(opened((requests[0]!.body as { pedido: string }).pedido)).toEqual(order);
  });

  it('asks for orders only with a trip, which the older menu does not hide', async () => {
    // With no trip the call rejects before anything is sent, which is why a single request is
    // counted at the end.
    await expect(service.getPurchasedPacks(40)).rejects.toThrow();
    session.setCustom('sessionMenu', { params: { checkinId: 9 } } as never);
    await service.getPurchasedPacks(40);
    expect(requests.map(({ query }) => query)).toEqual([{ paxId: '40', checkinId: '9' }]);
  });

  it('a refund names a bank account only when it has one, and in numbers', async () => {
    const plain = { checkinId: 9, pedidoId: 5, baladas: [{ valor: 89.9 }], solicitarDadosCartao: true };
    const bank = { tipoConta: 'C', nomeBanco: 'Banco' } as const;
    await service.solicitarReembolso({ ...plain, reembolsoHabilitado: true });
    await service.solicitarReembolso({
      ...plain,
      dadosCartao: { ...bank, agencia: '0123', conta: '12345-6', favorecido: { nome: 'Eva', cpf: '012.345.678-90' } },
    });
    // The first refund loses `reembolsoHabilitado`, which is for the app only. In the second the
    // leading zeros go: `0123` becomes 123, and the CPF 012.345.678-90 becomes 1234567890.
    expect(requests.map(({ body }) => body)).toEqual([
      plain,
      { ...plain, dadosCartao: { ...bank, agencia: 123, conta: 123456, favorecido: { nome: 'Eva', cpf: 1234567890 } } },
    ]);
  });
});
