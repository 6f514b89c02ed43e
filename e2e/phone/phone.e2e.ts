/*
 * Runs the same journeys on a fake Android phone and a fake iPhone, and checks what passes between
 * the app, the phone's plugins and the server. The tests set switches on `phone`, such as `active`
 * or `cameraAllowed`, act through the page, and then read what the phone recorded: notifications,
 * shared items, files, opened addresses. The switches are read at the moment a plugin is called,
 * so they must be set before the step that they are meant for. Expected values differ by platform
 * where the plugins themselves answer differently.
 */
import { alice, claudia } from '../../backend/features/bank-slips/accounts.ts';
import { buttonOf } from '../decision.ts';
import { decisions } from '../party-pack/decisions.ts';
import { PARTIES } from '../party-pack/steps.ts';
import {
  PASSWORD,
  accounts,
  expect,
  frontModal,
  frontPage,
  homeOf,
  openAsResponsible,
  openHome,
  leaveModal,
  openPage,
  settled,
  button,
} from '../support.ts';
import { openSlips } from '../ticket/support.ts';
import { PLACE, test } from './phone.ts';

const { step4: camila } = accounts;

for (const platform of ['android', 'ios'] as const) {
  test.describe(platform, () => {
    // The `phone` fixture reads this option and starts by itself, so tests that don't ask for
    // `phone` run on the platform too.
    test.use({ platform });

    test('signing in tells the server the phone and its address for messages', async ({ page, phone, world }) => {
      await page.goto('/');
      await frontModal(page).getByRole('button', { name: 'Fechar' }).first().click();
      await page.getByLabel('Número de celular').fill(camila.celular);
      await page.getByRole('button', { name: 'Buscar usuário' }).click();
      await page.getByLabel('Senha').fill(PASSWORD);
      await page.getByRole('button', { name: 'Entrar', exact: true }).click();
      await expect(homeOf(page)).toContainText('Minhas informações');
      const { id, info } = phone.device;
      const os = `${platform === 'ios' ? 'iOS' : 'Android'} ${info.osVersion}`;
      const [login] = await world.requests('/usuarios/login');
      // On the iPhone `getToken` fails and the token comes later as an event, yet the sign-in must
      // already carry it.
      expect(login!.body).toMatchObject({ deviceId: id, os, modelo: info.model, fcmToken: phone.token });
      await expect
        .poll(() => world.requests('/usuarios/acesso', 'PUT'))
        .toMatchObject([{ auth: 'user', body: { fcmToken: phone.token }, status: 200 }]);
    });

    test('a message that comes while the app is open is shown, and opens its page when tapped', async ({
      page,
      phone,
    }) => {
      await openHome(page, camila);
      const data = { id: '90', acao: 'SettingsPage', acaoRequerida: 'true' };
      // With notifications off, Android's plugin answers `schedule` by throwing the person into a
      // system screen. The empty `systemScreens` below therefore shows that the app scheduled
      // nothing here, and that it asked for no exact alarm for the second message.
      phone.notificationsAllowed = false;
      await phone.receivePush({ title: 'Sua viagem', body: 'Para quem não quer ver nada', data });
      await settled(page);
      phone.notificationsAllowed = true;
      await phone.receivePush({ title: 'Sua conta', body: 'Confira seus dados', data: { ...data, id: '91' } });
      await expect.poll(() => phone.notifications).toMatchObject([{ title: 'Sua conta', body: 'Confira seus dados' }]);
      expect(phone.systemScreens).toEqual([]);
      await phone.tapNotification();
      await expect(page.locator('page-settings')).toBeVisible();
    });

    test('a message tapped outside the app opens its page over the home, or its link as soon as the app is in front', async ({
      page,
      phone,
      world,
    }) => {
      await world.patch({ notifications: { 90: { id: 90 }, 91: { id: 91 } } });
      await openHome(page, camila);
      await phone.tapPush({ title: 'Sua conta', body: 'Confira', data: { id: '90', acao: 'SettingsPage' } });
      const settings = page.locator('page-settings');
      await expect(settings).toBeVisible();
      await settled(page);
      // `pressBack` throws if the app has no listener for the button.
      if (platform === 'android') await phone.pressBack();
      else await settings.getByRole('button', { name: 'Voltar' }).click();
      await expect(settings).toHaveCount(0);

      // Whoever comes back finds the home as it is now, asked for once and without a word.
      const menus = (): Promise<unknown[]> => world.requests(`/usuarios/${camila.id}/menu`);
      // The phone's store is read first, which is no traffic.
      await expect.poll(menus).toHaveLength(2);
      await settled(page);
      // Android sends two events here, the app's state and the network, and both together may cost
      // only one new menu request.
      await phone.resume();
      await expect(page.locator('loading-component')).toHaveCount(0);
      await expect.poll(menus).toHaveLength(3);
      await settled(page);
      // Counted again once all is quiet, as the poll above would also accept a third request that
      // a fourth follows.
      expect(await menus()).toHaveLength(3);

      // From here `App.getState` answers that the app is not in front, and an iPhone drops
      // addresses that lead outside. A link opened before `resume` would be missing from `opened`
      // there.
      phone.active = false;
      const acaoParametros = '{"url":"https://tavrin.example/mala"}';
      await phone.tapPush({ title: 'A mala', body: 'Leia', data: { id: '91', acao: 'ConteudoPage', acaoParametros } });
      await expect.poll(() => world.requests('/usuarios/notificacoes/91')).toHaveLength(1);
      await settled(page);
      await phone.resume();
      await expect.poll(() => phone.opened).toEqual(['https://tavrin.example/mala']);
    });

    test('a photo is uploaded small and without its place, and an invitation handed to other apps', async ({
      page,
      phone,
      world,
    }) => {
      await openHome(page, camila);
      await openPage(page, 'SettingsPage');
      const settings = frontPage(page);
      const takePhoto = async (): Promise<void> => {
        await settings.getByRole('button', { name: 'Alterar foto' }).click();
        await frontModal(page).getByRole('button', { name: 'Tirar Foto' }).click();
      };
      phone.cameraAllowed = false;
      await takePhoto();
      await expect(frontModal(page).getByRole('button', { name: 'Ir para permissões' })).toBeVisible();
      await leaveModal(page);

      phone.cameraAllowed = true;
      await takePhoto();
      if (platform === 'ios') await frontModal(page).getByRole('button', { name: 'Usar' }).click();
      const photo = settings.locator('.person img');
      await expect(photo).toHaveAttribute('src', /^http/);
      await expect(photo).toHaveJSProperty('naturalWidth', 450);
      // Android's camera gives 2400 × 1800 lying on its side, so upright it is 1800 × 2400, and a
      // quarter of that is 450 × 600. The iPhone's picture ends up square.
      await expect(photo).toHaveJSProperty('naturalHeight', platform === 'ios' ? 450 : 600);
      const uploaded = await page.request.get((await photo.getAttribute('src'))!);
      // The phone writes `PLACE` into each photo's own bytes, so it would be found here if the
      // file had been uploaded as taken.
      expect((await uploaded.body()).includes(PLACE)).toBe(false);
      expect([...phone.files.keys()]).toEqual([]);
      // Taking a photo puts the iPhone's status bar back to its configuration, so the app has to
      // set its own style again afterwards.
      const clock = platform === 'ios' ? 'DARK' : 'LIGHT';
      expect(phone.statusBar).toEqual({ style: clock, overlaysWebView: false });
      const [upload] = await world.requests(`/usuarios/${camila.id}/foto`);
      expect(upload!.body).toEqual({ foto: { name: 'name.jpg', type: 'image/jpeg', size: expect.any(Number) } });

      await settings.getByRole('button', { name: 'Convidar amigos para o app' }).click();
      await expect.poll(() => phone.shared).toMatchObject([{ text: expect.stringContaining(`/${platform}`) }]);
    });

    test('the photo of a document stays legible', async ({ page, phone }) => {
      await openHome(page, accounts.step5);
      await openPage(page, 'PaxScanDocumentPage');
      const card = frontPage(page).locator('photo-card').first();
      await card.getByRole('button').click();
      if (platform === 'android') await frontModal(page).getByRole('button', { name: 'Usar esta' }).click();
      // The longer side is measured: Android's upright 1800 × 2400 shrinks to 1200 × 1600, while
      // the iPhone's picture lies wide.
      await expect(card.locator('img')).toHaveJSProperty(platform === 'ios' ? 'naturalWidth' : 'naturalHeight', 1600);
      expect([...phone.files.keys()]).toEqual([]);
    });

    test('a slip comes with the service token, goes on to other apps as a file, and goes with the person', async ({
      page,
      phone,
    }) => {
      await openAsResponsible(page, claudia, alice);
      await button(await openSlips(page), 'Ver boleto').click();
      await button(frontModal(page), 'Compartilhar boleto').click();
      await expect.poll(() => phone.shared).toMatchObject([{ files: [expect.stringMatching(/boleto-\d+\.pdf$/)] }]);
      // `handedOn` is read at the moment of sharing, so the file must be complete in the cache
      // folder by then.
      expect(phone.handedOn!.toString('latin1', 0, 4)).toBe('%PDF');
      // On Android the other app may still be reading the file.
      await expect.poll(() => phone.files.size).toBe(platform === 'ios' ? 0 : 1);

      await frontModal(page).getByRole('button', { name: 'Fechar' }).click();
      await openPage(page, 'QuitPage');
      await page.getByRole('button', { name: 'Sim, certeza' }).click();
      await expect(page.locator('page-verify-user')).toBeVisible();
      // Not polled: the file left on Android must be gone by the time the sign-in page shows.
      expect(phone.files.size).toBe(0);
    });

    test('an empty answer to a refund is no success', async ({ page, world }) => {
      const refund = decisions['parties: refund to the card'];
      const refundButton = await buttonOf({ page, world }, refund);
      // Scripted only after the button is reached, with a status but no body. If such an answer is
      // labelled as JSON, `nativeRequest` hands on an empty text on Android but a sentence on the
      // iPhone, so neither the status nor the presence of data proves a refund.
      await world.script({ path: `${PARTIES}/reembolso`, status: 200 });
      await refundButton.click();
      await expect(frontModal(page)).toContainText('Ops');
      await expect(page.locator(refund.success)).toHaveCount(0);
    });
  });
}
