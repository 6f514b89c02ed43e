/*
 * Checks the bodies that the login service hands to its route, and what leaving resets. A stub in
 * place of the route records each body as JSON, while the session store is the real one, filled by
 * each test before it calls the service.
 */
import { TestBed } from '@angular/core/testing';
import { AppConstants } from '../app-constants';
import { DeviceItens } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { SuperTabMenuSettings } from '../navigation/super-tab-menu-settings';
import { LoginRoute } from './login-route';
import { LoginService } from './login-service';

const PHONE: DeviceItens = { deviceId: 'd1', modelo: 'A54', os: 'Android 15', versao: '1' };

describe('LoginService', () => {
  let service: LoginService;
  let session: SessionStore;
  /** The bodies as they go out: JSON leaves out what has no value. */
  const sent: string[] = [];

  beforeEach(() => {
    // Emptied in place, since the stub and the tests share this one array.
    sent.length = 0;
    const send = async (body: unknown): Promise<null> => {
      sent.push(JSON.stringify(body));
      return null;
    };
    TestBed.configureTestingModule({
      providers: [{ provide: LoginRoute, useValue: { login: send, loginResponsible: send } }],
    });
    service = TestBed.inject(LoginService);
    session = TestBed.inject(SessionStore);
    session.setCustom('registerTemp', { phone: '(11) 9 8765-4321', password: ' Se nha ' });
  });

  // Without a token the login drops the field, while the responsible's request sends "Sem token".
  // Likewise the login sends the address only when it is known, and the other request has its
  // fixed one in both rows.
  it.each([
    [undefined, undefined, '', '"Sem token"', ''],
    ['t1', '200.1.2.3', '"fcmToken":"t1",', '"t1"', '"ip":"200.1.2.3",'],
  ])('sends the token %j and the address %j as each request wants them', async (fcmToken, ip, own, other, address) => {
    session.setCustom('deviceItens', { ...PHONE, fcmToken });
    if (ip) session.setCustom('ipuser', ip);
    const access = { paxId: 10, respUsuarioId: 20 };
    await service.login();
    await service.loginResponsible(access);
    // Compared as text, so the order of the fields counts too. The phone loses its punctuation and
    // spaces, the password keeps its spaces, and the version is the app's own, not the "1" of the
    // device.
    expect(sent).toEqual([
      `{"celular":"11987654321","senha":" Se nha ","deviceId":"d1",${own}"modelo":"A54","os":"Android 15",` +
        `${address}"versao":"${AppConstants.VERSION_APP}"}`,
      `{"paxId":10,"respUsuarioId":20,"deviceId":"d1","fcmToken":${other},"modelo":"A54","os":"Android 15",` +
        '"ip":"0.0.0.0.0"}',
    ]);
    // The service must build a new body and leave the caller's object as it was.
    expect(access).toEqual({ paxId: 10, respUsuarioId: 20 });
  });

  it('leaves no sign of messages to the next person', async () => {
    const tabs = TestBed.inject(SuperTabMenuSettings);
    tabs.setBadge('NotificationPage', 1);
    await service.leave();
    expect(tabs.badges()['NotificationPage']).toBe(0);
  });

  // No `deviceItens` are set here, so building the body throws before the route is reached. Both
  // methods are async, which turns the throw into a rejection.
  it('sends nothing for a device that is not known yet', async () => {
    await expect(service.login()).rejects.toThrow();
    await expect(service.loginResponsible({ paxId: 10 })).rejects.toThrow();
    expect(sent).toEqual([]);
  });
});
