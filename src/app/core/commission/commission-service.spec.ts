/*
 * Tests how the commission service turns the server's answers into a group, a proposal id or a new
 * member. A fake server replaces `fetch`, so the real routes and HTTP code run too, and the
 * recorded requests show what was sent.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { CommissionService } from './commission-service';

describe('CommissionService', () => {
  const answer = (given: unknown) => {
    const server = fakeServer(() => given);
    vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);
    return server.requests;
  };
  const member = (vinculoId: number | string, permissao = 1, lider = 1) => ({
    vinculoId,
    permissao,
    lider,
    comissaoId: 5,
    propostaId: 9,
  });

  // The user asking is 7. The id also matches as the text '7'. For one person twice the last entry
  // decides, so `permissao` 0 gives false; the three entries count as status 2. Without an own
  // entry `permission` is undefined, while the commission's id still comes from the first
  // participant.
  it.each([
    { name: 'nobody', passageiros: [], status: 0, permission: undefined, commissionId: null },
    { name: 'a leader', passageiros: [member('7')], status: 1, permission: true, commissionId: 5 },
    { name: 'a member', passageiros: [member(7, 1, 0)], status: 1, permission: false, commissionId: 5 },
    { name: 'others', passageiros: [member(8)], status: 1, permission: undefined, commissionId: 5 },
    {
      name: 'one person twice',
      passageiros: [member(7), member(7, 0), member(8)],
      status: 2,
      permission: false,
      commissionId: 5,
    },
  ])('a group of $name', async ({ passageiros, status, permission, commissionId }) => {
    answer({ passageiros, urlBucket: 'b/' });
    const group = await TestBed.inject(CommissionService).getCommissionParticipants(7);
    expect(group).toEqual({ status, participants: passageiros, permission, commissionId, urlBucket: 'b/' });
  });

  // An empty group has no first participant, and the other answers make the group itself fail; the
  // caller sees the same text to show for all of them.
  it.each([{ passageiros: [] }, { error: {} }, null, new Response('', { status: 500 })])(
    'says that there is no proposal for %o',
    async (given) => {
      answer(given);
      const proposal = TestBed.inject(CommissionService).getProposalId(7);
      await expect(proposal).rejects.toThrow('ERRORS.proposalId');
    },
  );

  it('adds who shows a QR code of this app, and nobody else', async () => {
    const requests = answer({ status: 1 });
    const commission = TestBed.inject(CommissionService);
    await commission.createComissionParticipants(5, TestBed.inject(SecureStorageProvider).encryptId(42));
    // The second code holds a readable id, 43, but no signature made by this app. The single
    // recorded request shows that it was refused before anything was sent.
    await expect(commission.createComissionParticipants(5, `${'0'.repeat(32)}.${btoa('43')}`)).rejects.toBeDefined();
    expect(requests.map(({ body }) => body)).toEqual([{ comissaoId: 5, vinculoId: 42 }]);
  });
});
