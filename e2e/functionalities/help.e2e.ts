/*
 * Walks through the app's help and information pages as several accounts: questions by
 * destination, those of the kit and of the parties, the agencies, the contents and the slides.
 * Much of it is about the way back, as a visit to the questions must leave a form or a purchase as
 * it was. The tests share small helpers that tap the front page and wait for it to settle, since a
 * tap during a change of page could meet the wrong one.
 */
import type { Page } from '@playwright/test';
import { yasmin } from '../../backend/features/help/accounts.ts';
import { nina, otavio } from '../../backend/features/kit/accounts.ts';
import { theo } from '../../backend/features/party-purchase/accounts.ts';
import { PORTO } from '../../backend/world/trips.ts';
import { openKitForm } from '../gift/steps.ts';
import { accounts, expect, frontModal, frontPage, leaveModal, openAsResponsible, openHome } from '../support.ts';
import { openPage, setSession, settled, stackNames, tapEntry, tapSubEntry, test, button } from '../support.ts';

async function back(page: Page): Promise<void> {
  await settled(page);
  await button(frontPage(page), 'Voltar').click();
  await settled(page);
}

async function openMore(page: Page, row: string): Promise<void> {
  await page.getByRole('button', { name: 'Mais opções' }).click();
  await button(page.locator('page-functionalities'), row).click();
}

test('one destination leads to its questions at once, two to a choice', async ({ page, world }) => {
  await openHome(page, accounts.twoTrips);
  await openMore(page, 'FAQ');
  const boards = page.locator('page-faq');
  const questions = page.locator('page-faq-content');
  await expect(boards.getByRole('listitem')).toHaveCount(2);
  // Holds for one request only: the second tap on "Gramado" gets the real questions.
  await world.script({ path: '/faq/conteudo/destino', body: { error: { message: 'Destino em revisão.' } } });
  await button(boards, 'Gramado').click();
  await expect(frontModal(page)).toContainText('Destino em revisão.');
  await leaveModal(page);
  await back(page);
  await button(boards, 'Gramado').click();
  await expect(questions).toContainText('Quem acompanha a turma em Gramado?');
  await back(page);
  await back(page);

  // With an empty list there is nothing to choose from, so the questions page opens directly and
  // says that it has none.
  await world.script({ path: '/faq/conteudo/usuario', body: { conteudos: [] } });
  await openMore(page, 'FAQ');
  await expect(questions).toContainText('Não há questões cadastradas');
  // One request was refused and one answered; the last visit, which had no destination, added
  // none.
  expect(await world.requests('/faq/conteudo/destino')).toHaveLength(2);
});

test("the kit's questions leave its form as it was, also in the shop's purchase", async ({ page }) => {
  const faq = page.locator('page-faq-kit-viagem');
  const form = page.locator('page-gift-order');
  const visit = async (): Promise<void> => {
    const size = form.getByRole('radio', { name: 'G', exact: true });
    await size.check();
    await button(form, 'Dúvidas?').click();
    for (const name of ['O que vem no kit?', 'Quando o kit chega?', 'O que vem no kit?'])
      await button(faq, name).click();
    // A list of one pattern demands exactly one visible answer after the three taps.
    await expect(faq.locator('accordion-list p:visible')).toHaveText([/^Antes do embarque/]);
    await back(page);
    // The choice was made before the questions opened, so it survives only if the form was kept
    // beneath them.
    await expect(size).toBeChecked();
  };
  await openAsResponsible(page, otavio, nina);
  await openKitForm(page);
  await visit();
  await back(page);

  // The same visit again, now with the session and the parameter of the shop's purchase. The first
  // form was closed just before, as `form` would otherwise match two.
  await setSession(page, { reservaBrinde: true, viagemIdPropostaFatura: PORTO });
  await openPage(page, 'GiftOrderPage', { isVelmor: true });
  await visit();
  await button(form, 'Continuar').click();
  await expect(form).toHaveCount(0);
});

test("the parties' questions lead back to the purchase", async ({ page }) => {
  await openHome(page, theo);
  await tapEntry(page, 'Festas e Opcionais', 'Pacote de festas');
  await button(page.locator('page-purchase-rules'), 'Ajuda').click();
  // Noted before the questions open. Equal names afterwards mean that the way back took the
  // questions off the stack, and did not put a second purchase on top.
  const before = await stackNames(page);
  await button(frontModal(page), 'Ver FAQ').click();
  await expect(page.locator('page-faq-info')).toContainText('O que é o Free Pass?');
  await button(page.locator('page-faq-info'), 'Voltar para a compra').click();
  // Polled, because the stack changes only when the move between pages is done.
  await expect.poll(() => stackNames(page)).toEqual(before);
});

test("the operator's agencies and contents", async ({ page, world }) => {
  await openHome(page, accounts.step1);
  await tapEntry(page, 'A Tavrin', 'Nossas lojas');
  const agencies = page.locator('page-agency');
  // The field is found by the start of its name, as the rest changes with the choice. The option
  // needs its exact name, or "SP" could match a longer one as well.
  const choose = async (field: RegExp, name: string): Promise<void> => {
    await agencies.getByRole('button', { name: field }).click();
    await page.getByRole('button', { name, exact: true }).click();
    await expect(agencies.getByRole('button', { name: field })).toContainText(name);
  };
  await button(agencies, 'Cidade Cidade').click();
  const cities = page.locator('select-searchable-page');
  await expect(cities).toContainText('Primeiro, escolha “Estado”.');
  await button(cities, 'Voltar').click();
  await choose(/^Estado/, 'SP');
  await choose(/^Cidade/, 'Santos');
  await expect(agencies).toContainText('Nenhuma agência foi encontrada.');
  await choose(/^Cidade/, 'São Paulo');
  await expect(agencies).toContainText(/Avenida Paulista, 1000 - Loja 2\s*Bela Vista, São Paulo - SP\./);
  await choose(/^Estado/, 'MG');
  // A new state has to drop the old city along with its result: "Paul" would be left over from São
  // Paulo or its avenue, "Nenhuma" from a search that found nothing.
  await expect(agencies).not.toContainText(/Paul|Nenhuma/);
  await back(page);

  await tapSubEntry(page, 'Depoimentos');
  await expect(page.locator('page-conteudo')).toContainText(/Júlia Andrade\s*Formanda/);
  await back(page);

  // The pictures move by themselves only where the system does not ask for less motion, and the
  // second one has to come into view without a touch.
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await openPage(page, 'ConteudoPage', {
    params: { conteudoId: 2, conteudoDesino: true, destinoId: 2, viagemId: 903 },
  });
  const pictures = page.getByRole('group', { name: 'Fotos' });
  await pictures.scrollIntoViewIfNeeded();
  await expect(pictures.locator('img').nth(1)).toBeInViewport({ timeout: 15_000 });
  await pictures.click();
  // The tap has to stop the movement for good, so no animation may be left in the row or in
  // anything inside it.
  expect(await pictures.evaluate((row) => row.getAnimations({ subtree: true }).length)).toBe(0);
  await button(frontPage(page), 'Voltar ao topo').click();
  await expect(page.getByText('A semana que a turma esperou')).toBeInViewport();
  expect((await world.requests('/tavrin/conteudo/4'))[0]?.query).toEqual({});
  // The trip's 903 was passed as `viagemId`, yet the query is expected to carry 2. Content 4 is
  // asked for without any query.
  expect((await world.requests('/tavrin/conteudo/2'))[0]?.query).toEqual({ viagemId: '2' });
});

test("a notification opens the destination's content", async ({ page }) => {
  await openHome(page, yasmin);
  await page.getByRole('button', { name: 'Notificações' }).click();
  await page.getByRole('button', { name: /espera por você/ }).click();
  await expect(page.locator('page-conteudo')).toContainText(/Porto Seguro.*A semana que a turma esperou/);
});

test.describe('on a tablet whose browser passes for a computer', () => {
  // The user agent names a Mac, so touch is what tells this device from a computer.
  test.use({ hasTouch: true, userAgent: 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Safari/605.1.15' });

  test('the operator presents itself in five slides', async ({ page }) => {
    await openHome(page, accounts.teacher);
    await openMore(page, 'A Tavrin');
    const slides = page.locator('page-the-tavrin');
    await expect(slides.getByRole('heading', { name: 'Somos a Tavrin' })).toBeInViewport({ ratio: 1 });
    await slides.getByText('Uma viagem para cada turma').scrollIntoViewIfNeeded();
    // Scrolling alone has to move the step indicator on to the last slide.
    await expect(slides.getByRole('img', { name: 'Passo 5 de 5' })).toBeVisible();
  });
});
