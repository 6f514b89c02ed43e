/*
 * Opens the shared dialogs in the running app and checks what their opener gets back, and that a
 * second tap in quick succession has no effect of its own. Before a test starts, a listener is
 * planted in the page that collects the data of dismissed modals in window.answers; the answers
 * helper reads that list. QUESTIONS is walked from top to bottom within one page, so the list
 * grows in the order of its rows and is compared with them at the end. The later tests probe which
 * element lies under a fixed point while pages and sheets come and go.
 */
import { Page } from '@playwright/test';
import {
  accounts,
  button,
  expect,
  holdTimers,
  leaveModal,
  openApp,
  openHome,
  openPage,
  secondTapMeets,
  tap,
} from '../support.ts';
import { settled, test } from '../support.ts';

const LONG =
  'Maria da Conceição Aparecida de Albuquerque Cavalcanti e Silva vai com o 3º ano B do Colégio Estadual Professor ' +
  'Antônio Carlos de Andrada para Porto Seguro, por R$ 123.456.789,00 em 12 vezes. Confirma?';

/** What each modal was closed with, as its opener gets it. */
async function answers(page: Page): Promise<unknown[]> {
  return page.evaluate(() => (window as unknown as { answers: unknown[] }).answers);
}

test.beforeEach(async ({ page }) => {
  // An init script runs before the page's own scripts on a navigation, so it has to be registered
  // before openApp. A reload would run it again and start with an empty list.
  await page.addInitScript(() => {
    const seen: unknown[] = [];
    Object.assign(window, { answers: seen });
    // A modal closed without data is noted as null. The ?? operator leaves false alone, so a "no"
    // stays distinct from no answer at all.
    document.addEventListener('ionModalDidDismiss', (event) =>
      seen.push((event as CustomEvent<{ data?: unknown }>).detail.data ?? null),
    );
  });
  await openApp(page);
  // The start screen has to stand before a test opens a page on top of it.
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
});

/** Both buttons are tapped before the modal could close. */
const QUESTIONS: readonly {
  page: string;
  /**
   * When left out, the page shows its own default texts, as the first row checks.
   */
  params?: object;
  /**
   * Matched exactly and in full view; empty where another row already covers the same screen.
   */
  texts: readonly string[];
  /**
   * The first label decides the answer, the second must change nothing. Rows with the labels
   * swapped prove that it is the order of the taps that counts.
   */
  taps: readonly [first: string, second: string];
  /**
   * What window.answers must hold for this row; null stands for closing without data.
   */
  answer: unknown;
}[] = [
  {
    page: 'ConfirmPage',
    texts: ['Confirmar', 'Quer realmente continuar esta ação?'],
    taps: ['Sim', 'Não'],
    answer: true,
  },
  {
    page: 'ConfirmPage',
    params: {
      title: 'TEXT.survey.warning',
      message: LONG,
      onSubmitMessage: 'Sim, enviar agora mesmo os documentos de todos os passageiros',
      onDismissMessage: 'Ainda não',
    },
    texts: ['Atenção', LONG],
    taps: ['Ainda não', 'Sim, enviar agora mesmo os documentos de todos os passageiros'],
    answer: false,
  },
  {
    page: 'ConfirmImagePage',
    params: { url: 'assets/images/welcome-1.svg' },
    texts: ['Certifique-se de que a imagem está enquadrada e todos os dados estão legíveis.'],
    taps: ['Usar esta', 'Repetir'],
    answer: { confirm: true, url: 'assets/images/welcome-1.svg' },
  },
  {
    page: 'ConfirmImagePage',
    params: { url: 'assets/images/welcome-1.svg' },
    texts: [],
    taps: ['Repetir', 'Usar esta'],
    answer: { confirm: false, url: undefined },
  },
  { page: 'TipoEnvioModalPage', params: { texto: LONG }, texts: [LONG], taps: ['SMS', 'WhatsApp'], answer: 'S' },
  { page: 'TipoEnvioModalPage', texts: [], taps: ['WhatsApp', 'SMS'], answer: 'W' },
  { page: 'TipoEnvioModalPage', texts: [], taps: ['Fechar', 'SMS'], answer: null },
  {
    page: 'ReceiveNotificationsSwitchPage',
    texts: ['Eita, peraí.', 'Tem certeza que deseja desligar as notificações?', 'Tem certeza mesmo?'],
    taps: ['Manter ativadas', 'Desativar'],
    answer: false,
  },
  { page: 'ReceiveNotificationsSwitchPage', texts: [], taps: ['Desativar', 'Manter ativadas'], answer: true },
];

test('each question is answered once, by the first tap', async ({ page }) => {
  const modal = page.locator('ion-modal');
  for (const { page: name, params, texts, taps } of QUESTIONS) {
    await openPage(page, name, params);
    // A ratio of 1 asks for the whole element to be in view, so a long text that pushes itself or
    // a button off the screen fails here.
    for (const text of texts) await expect(modal.getByText(text, { exact: true })).toBeInViewport({ ratio: 1 });
    for (const tap of taps) {
      await expect(modal.getByRole('button', { name: tap, exact: true })).toBeInViewport({ ratio: 1 });
    }
    // Both clicks happen in one synchronous call inside the page. Two Playwright clicks would
    // leave time between them for the modal to close, and the second would then wait for a button
    // that is gone.
    await modal.evaluate((element, labels) => {
      const buttons = [...element.querySelectorAll('button')];
      for (const label of labels) {
        // An aria-label takes precedence over the text, which lets buttons without a caption be
        // found. A label that matches no button throws instead of being passed over.
        buttons.find((button) => (button.ariaLabel ?? button.textContent?.trim()) === label)!.click();
      }
    }, taps);
    // The next round uses the same ion-modal locator, so the old modal has to be gone first.
    await expect(modal).toHaveCount(0);
  }
  // A second dismissal would add an entry and shift the rest, so comparing the whole list also
  // proves that nothing was answered twice. toEqual ignores undefined properties: { confirm: false
  // } matches the row with url: undefined.
  expect(await answers(page)).toEqual(QUESTIONS.map(({ answer }) => answer));
});

test('a question that is left without an answer has none', async ({ page }) => {
  await openPage(page, 'ConfirmPage');
  await expect(page.locator('ion-modal').getByRole('button', { name: 'Sim' })).toBeVisible();
  await leaveModal(page);
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // Leaving without a choice passes no data, which the listener turns into null; exactly one
  // dismissal is expected.
  expect(await answers(page)).toEqual([null]);
});

test('a picture that cannot be shown is told', async ({ page }) => {
  // The data URL claims to be a PNG but holds no picture, so loading fails without any network
  // involved.
  await openPage(page, 'ConfirmImagePage', { url: 'data:image/png;base64,none' });
  await expect(page.getByRole('heading', { name: 'Ops!' })).toBeVisible();
});

test('a message leads to the permissions once, and back', async ({ page }) => {
  await openPage(page, 'GenericMessagePage', {
    title: 'TEXT.ops',
    message: 'TEXT.permissions.txt6',
    permission: true,
  });
  const button = page.getByRole('button', { name: 'Ir para permissões' });
  // Two clicks in the same turn of the page's script, before any navigation can take the button
  // away. If both led on, there would be two page-permission elements.
  await button.evaluate((element: HTMLElement) => [element.click(), element.click()]);
  await expect(page.getByRole('heading', { name: 'Permissões' })).toBeVisible();
  await expect(page.locator('page-permission')).toHaveCount(1);
  await page.locator('page-permission').getByRole('button', { name: 'Voltar' }).last().click();
  // One step back reaches the start screen, so no second copy of the page was lying underneath.
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
});

test('nothing takes a tap as a page or a sheet comes or goes: a finger may come down twice', async ({
  page,
  anotherPhone,
}) => {
  await page.evaluate(() => {
    document.body.classList.add('rests');
    const taken: unknown[] = [];
    Object.assign(window, { taken });
    // With once, an event type is noted the first time it occurs, which gives four entries at
    // most. Capturing on document runs before the handlers on the target.
    for (const change of ['ionViewDidEnter', 'ionModalDidPresent', 'ionModalDidDismiss', 'submit']) {
      // Notes what a finger at (200, 400) would hit at that very moment; body means that no
      // control or page content lies there.
      const note = (): void => void taken.push(document.elementFromPoint(200, 400)?.localName);
      document.addEventListener(change, note, { capture: true, once: true });
    }
  });
  await openPage(page, 'FaqPage');
  await openPage(page, 'QuitPage', { desativarConta: true });
  const sheet = page.locator('ion-modal');
  await sheet.getByRole('button').last().click();
  await expect(sheet).toHaveCount(0);
  // Entering FaqPage, presenting the sheet and dismissing it give one entry apiece. The submit
  // listener has not fired yet.
  await expect.poll(() => page.evaluate('taken')).toEqual(['body', 'body', 'body']);
  await tap(page, 'Voltar');
  await expect(page.locator('page-faq')).toHaveCount(0);
  await settled(page);

  // What is wrong pushes the button away, and the keyboard stays with the field that is led to. However late the second
  // tap comes, it comes within the half second.
  await holdTimers(page, 500);
  await tap(page, 'Buscar usuário');
  // A raw touch at the probed point, without Playwright's wait for a target, lands on whatever is
  // there just then.
  await page.touchscreen.tap(200, 400);
  await expect(page.getByLabel('Número de celular')).toBeFocused();
  // The fourth entry comes from submit. Its value is left open; the count shows that the form was
  // submitted.
  expect(await page.evaluate('taken')).toHaveLength(4);

  // The next slide has its button in the same place.
  await openPage(page, 'WelcomePage');
  expect(await secondTapMeets(button(page, 'Continuar').first())).toBe('body');

  // A second tap on a tab meets the same tab.
  const signedIn = await anotherPhone();
  await openHome(signedIn, accounts.step5);
  await signedIn.evaluate(() => {
    document.body.classList.add('rests');
    const rests: boolean[] = [];
    Object.assign(window, { rests });
    // Unlike the probe above, this one stays registered and notes each view that is entered.
    const note = (): void => void rests.push(document.elementFromPoint(200, 400) === document.body);
    document.addEventListener('ionViewDidEnter', note, true);
  });
  for (const tab of ['Mais opções', 'Início', 'Mais opções']) {
    await signedIn.getByRole('button', { name: tab }).click();
    // Waiting here lets the view's entry be noted before the next tab is tapped.
    await settled(signedIn);
  }
  await openPage(signedIn, 'MyQrCodePage');
  await signedIn.getByRole('button', { name: 'Voltar para a Home' }).click();
  // The three tab changes give false, as tabs go on taking taps. Opening MyQrCodePage and
  // returning from it give the two true entries.
  await expect.poll(() => signedIn.evaluate('rests')).toEqual([false, false, false, true, true]);
});
