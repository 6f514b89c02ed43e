import { PASSWORD, accounts, expect, frontModal, homeOf, settled } from '../support.ts';
import { test } from './phone.ts';

const { step4: camila } = accounts;

for (const platform of ['android', 'ios'] as const) {
  test.describe(platform, () => {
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
      expect(login!.body).toMatchObject({ deviceId: id, os, modelo: info.model, fcmToken: phone.token });
      await expect
        .poll(() => world.requests('/usuarios/acesso', 'PUT'))
        .toMatchObject([{ auth: 'user', body: { fcmToken: phone.token }, status: 200 }]);
    });

    test('a message that comes while the app is open is shown, and opens its page when tapped', async ({
      page,
      phone,
      world,
    }) => {
      await world.patch({ notifications: { 90: { id: 90, usuarioId: camila.id } } });
      await phone.signIn(camila);
      await page.goto('/');
      await expect(homeOf(page)).toContainText('Minhas informações');
      await settled(page);
      const data = { id: '90', acao: 'SettingsPage', acaoRequerida: 'true' };
      phone.notificationsAllowed = false;
      await phone.receivePush({ title: 'Sua viagem', body: 'Para quem não quer ver nada', data });
      await settled(page);
      phone.notificationsAllowed = true;
      await phone.receivePush({ title: 'Sua conta', body: 'Confira seus dados', data });
      await expect.poll(() => phone.notifications).toMatchObject([{ title: 'Sua conta', body: 'Confira seus dados' }]);
      expect(phone.systemScreens).toEqual([]);
      await phone.tapNotification();
      await expect(page.locator('page-settings')).toBeVisible();
    });
  });
}
