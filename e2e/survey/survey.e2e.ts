/*
 * Drives the survey in a browser against a scripted world, once from the menu and once from its
 * invitation. The first test walks forward, back and forward again, then sends three times until
 * the answer is accepted, and compares the bodies that went out. The second opens the invitation
 * directly and watches its callback and the mark it leaves in localStorage. Scripted replies are
 * used up in order, so they are set just before the taps that consume them.
 */
import type { Locator } from '@playwright/test';
import { yasmin } from '../../backend/features/help/accounts.ts';
import { doubleTap, expect, frontModal, leaveModal, openHome, openPage, secondTapMeets } from '../support.ts';
import { tapEntry, test, button } from '../support.ts';

const ANSWERS = '/analise/resposta';
test('the survey is answered question by question, and sent once', async ({ page, world }) => {
  await openHome(page, yasmin);
  await tapEntry(page, 'A Tavrin', 'Pesquisa');
  const survey = page.locator('page-survey');
  // A question offers either radios or checkboxes, so a name is looked for under both roles.
  const option = (name: string): Locator =>
    survey.getByRole('radio', { name }).or(survey.getByRole('checkbox', { name }));
  const next = () => button(survey, 'Continuar').click();
  // Waits until the message is gone; otherwise the next check could read the old one.
  const told = async (text: string): Promise<void> => {
    await expect(frontModal(page)).toContainText(text);
    await leaveModal(page);
    await expect(page.locator('ion-modal')).toHaveCount(0);
  };

  await next();
  await told('Escolha uma opção');
  await option('Outro jeito').click();
  await survey.getByLabel('Quais?').fill('Minha irmã foi');
  await next();
  await expect(survey).toContainText('(Escolha até 2)');
  for (const name of ['Os amigos', 'As festas']) await option(name).click();
  // A third choice is refused with a single message, although it was tapped twice: `told` closes
  // one modal and expects none left.
  await doubleTap(option('Os passeios'));
  await told('Você só pode selecionar 2 respostas');
  expect(await secondTapMeets(button(survey, 'Voltar'))).toBe('body');
  await expect(survey.getByLabel('Quais?')).toHaveValue('Minha irmã foi');
  await next();
  await expect(option('As festas')).toBeChecked();
  await next();
  for (const name of ['Nunca', 'Pop', 'WhatsApp']) {
    await option(name).click();
    await next();
  }

  // One Não must clear the screen, so two taps may open only one question. It also sends nothing,
  // as the three bodies at the end show.
  await doubleTap(button(survey, 'Finalizar'));
  await button(frontModal(page), 'Não').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // Two replies are scripted for three sendings. The first carries its own message, the second has
  // no body and gets the general apology, and the third is answered by the world itself.
  await world.script(
    { path: ANSWERS, body: { error: { message: 'Pesquisa em pausa.' } } },
    { path: ANSWERS, body: null },
  );
  for (const answer of ['Pesquisa em pausa.', 'Desculpe, algo deu errado.', 'Obrigado por responder']) {
    await button(survey, 'Finalizar').click();
    await button(frontModal(page), 'Sim').click();
    await told(answer);
  }
  await expect(survey).toHaveCount(0);
  // Question 2 holds 20 and 22 but not the refused third choice. Question 6 was left unanswered,
  // so its list is empty and it has no `resposta`.
  const body = {
    questionarioId: 1,
    usuarioId: yasmin.id,
    respostas: [
      { perguntaId: 1, tipoId: 3, altenativas: [13], resposta: 'Minha irmã foi' },
      { perguntaId: 2, tipoId: 2, altenativas: [20, 22], resposta: '' },
      { perguntaId: 3, tipoId: 3, altenativas: [30], resposta: '' },
      { perguntaId: 4, tipoId: 2, altenativas: [42], resposta: '' },
      { perguntaId: 5, tipoId: 3, altenativas: [51], resposta: '' },
      { perguntaId: 6, tipoId: 3, altenativas: [] },
    ],
  };
  expect((await world.requests(ANSWERS)).map((request) => request.body)).toEqual([body, body, body]);
});

test('the invitation hands over once, and remembers that it was answered', async ({ page, world }) => {
  await openHome(page, yasmin);
  // `void` discards the result of `openPage`, so `evaluate` does not wait for it.
  await page.evaluate(`void openPage('ConfirmSurveyModalPage', { onConfirm() {
    window.confirmed = (window.confirmed ?? 0) + 1;
    openPage('SurveyPage', { survey: { questionario: [{ id: 1, tipoId: 3, pergunta: 'Tudo bem?', alternativas: [] }] } });
  } })`);
  await expect(frontModal(page)).toContainText('Oi Yasmin');
  await doubleTap(button(frontModal(page), 'Continuar'));
  const survey = page.locator('page-survey');
  await expect(survey).toContainText(/Tudo bem\?\s*Finalizar/);
  // Two taps on Continuar ran `onConfirm` once, and the mark is stored as text.
  expect(await page.evaluate('[confirmed, localStorage.SurveyModalShowing]')).toEqual([1, 'true']);
  expect(await world.requests('/analise/perguntas')).toEqual([]);
  await button(survey, 'Voltar').click();
  await expect(survey).toHaveCount(0);

  // The mark is cleared first, so that only Pular can have set it again.
  await page.evaluate(() => localStorage.removeItem('SurveyModalShowing'));
  await openPage(page, 'ConfirmSurveyModalPage');
  await button(frontModal(page), 'Pular').click();
  await expect.poll(() => page.evaluate('localStorage.SurveyModalShowing')).toBe('true');
});
