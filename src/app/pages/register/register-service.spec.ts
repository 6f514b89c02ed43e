import { TestBed } from '@angular/core/testing';
import { HttpInterceptor } from '../../core/http/http-interceptor';
import { RegisterDraft } from '../../core/session/session-records';
import { RegisterModel } from '../../core/users/register-model';
import { RegisterService } from './register-service';

describe('RegisterService', () => {
  const http = { get: vi.fn(), post: vi.fn() };
  let draft: RegisterModel;
  let service: RegisterService;

  beforeEach(() => {
    http.get.mockReset();
    http.post.mockReset().mockResolvedValue({});
    TestBed.configureTestingModule({ providers: [{ provide: HttpInterceptor, useValue: http }] });
    draft = TestBed.inject(RegisterModel);
    service = TestBed.inject(RegisterService);
  });

  const typed: RegisterDraft = { name: 'ANA', surname: 'LIMA', phone: '(11) 9 8765-4321', password: ' a-1B ', type: 1 };
  const always = '"nome":"ANA","sobrenome":"LIMA","celular":"11987654321","senha":" a-1B ","tipo":1';

  it.each<[string, RegisterDraft, string]>([
    ['what every account has', { passwordCheck: ' a-1B ', termo: true }, `{${always},"tipoEnvio":"W"}`],
    ['no empty fields', { data: '', paxId: 0, rg: '', email: '' }, `{${always},"tipoEnvio":"W"}`],
    [
      'what the search was about',
      { data: '05/03/2004', dataValidate: '2004-03-05', paxId: 7, rg: '12X', email: 'a@b.co' },
      `{${always},"nascimentoData":"2004-03-05","paxId":7,"rg":"12X","email":"a@b.co","tipoEnvio":"W"}`,
    ],
  ])('sends %s', async (_, more, sent) => {
    draft.setItens({ ...typed, ...more });
    expect(await service.registerUser('W')).toEqual({ senha: ' a-1B ', celular: '11987654321' });
    expect(JSON.stringify(http.post.mock.calls[0]![1])).toBe(sent);
  });

  it('sends nothing without a phone', async () => {
    await expect(service.registerUser('S')).rejects.toThrow();
    draft.setItens({ name: 'ANA' });
    await expect(service.registerUser('S')).rejects.toThrow();
    expect(http.post).not.toHaveBeenCalled();
  });

  describe('after a search that found somebody', () => {
    const email = 'ana@escola.com.br';

    beforeEach(async () => {
      draft.setItens({ ...typed, email });
      http.get.mockResolvedValueOnce([{ id: 5 }, { id: 3 }]);
      await service.findPassenger({ rg: '12345', data: '05/03/2004' });
    });

    it('keeps the last of the list', () => {
      expect(draft.getItens()).toEqual({ ...typed, email, rg: '12345', data: '05/03/2004', paxId: 3 });
    });

    it('forgets that person when the next search finds nobody', async () => {
      http.get.mockResolvedValueOnce([]);
      await service.findPassenger({ rg: '', data: '06/03/2004' });
      expect(draft.getItens()).toEqual({ ...typed, email, data: '06/03/2004' });
    });

    it('changes nothing when the next search fails', async () => {
      const before = { ...draft.getItens() };
      http.get.mockRejectedValueOnce(new Error('no network'));
      await expect(service.findPassenger({ rg: '999', data: '' })).rejects.toThrow();
      expect(draft.getItens()).toEqual(before);
    });
  });
});
