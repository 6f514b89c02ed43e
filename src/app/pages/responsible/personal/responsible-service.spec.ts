/*
 * Checks which responsible `getRecord` hands back after asking the server: the corrected one even
 * when the answer takes 50 seconds, the stored one when the request fails. The storage has to be
 * filled before the call, because the method begins by decrypting it.
 */
import { TestBed } from '@angular/core/testing';
import { PaxRegistrationRoute } from '../../../core/passenger/pax-registration-route';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { ResponsibleService } from './responsible-service';

describe('the own record', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it.each([
    ['is the one on file, however late that comes', { respEmail: 'nova@x' }, 'nova@x'],
    ['is that of the sign-in where nothing can be had', undefined, 'ana@x'],
  ])('%s', async (_, corrected, respEmail) => {
    // The answer repeats this CPF; with another one `getRecord` would keep the stored record.
    const responsavel = { cpf: '52998224725', respEmail: 'ana@x' };
    const getResponsible = async (): Promise<unknown> => {
      await new Promise((resolve) => setTimeout(resolve, 50_000));
      if (!corrected) throw new Error('No line');
      return [{ ...responsavel, ...corrected }];
    };
    TestBed.configureTestingModule({ providers: [{ provide: PaxRegistrationRoute, useValue: { getResponsible } }] });
    await TestBed.inject(SecureStorageProvider).storageEncrypt({
      usuario: { id: 7, tipo: 1, nome: 'Ana' },
      passageiro: { id: 101, paxId: 501 },
      responsavel,
      token: 't',
    });
    // Not awaited yet: the request settles only when the next line moves the fake clock, so
    // awaiting here would hang.
    const record = TestBed.inject(ResponsibleService).getRecord();
    await vi.advanceTimersByTimeAsync(50_000);
    expect((await record).responsavel).toMatchObject({ respEmail });
  });
});
