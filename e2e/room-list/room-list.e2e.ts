/*
 * Plays the room list from both sides: the passenger in charge, who fills room 202 and removes a
 * guest, and another who may only look. The first test is one long chain in which each count
 * builds on the one before, so a step put in or taken out shifts the numbers after it. The
 * server's failures are scripted right before the tap that meets them.
 */
import type { Page } from '@playwright/test';
import { luana } from '../../backend/features/trip-tools/accounts.ts';
import { roomListIdOf } from '../../backend/features/trip-tools/rooms.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { PORTO_SOON } from '../../backend/world/trips.ts';
import {
  accounts,
  doubleTap,
  expect,
  frontModal,
  frontPage,
  openHome,
  settled,
  tapEntry,
  test,
  button,
  tapAndSettle,
} from '../support.ts';

/**
 * Checks the message before closing it, so a wrong one fails here and not at some later tap.
 */
async function closeNote(page: Page, text: string, name = 'Ok'): Promise<void> {
  await expect(frontModal(page)).toContainText(text);
  await frontModal(page).getByRole('button', { name }).click();
  await settled(page);
}

test('who is in charge fills a room and frees a bed', async ({ page, world }) => {
  await openHome(page, accounts.step5);
  await tapEntry(page, 'Preparativos', 'Room list');
  await closeNote(page, 'Você é o responsável pela montagem dos quartos', 'Ok, continuar');
  const pending = page.locator('room-list .pending strong');
  // The starting number is read, not written down. Two passengers are added and one is removed
  // later, so the list must end at one less: 12 would become 11.
  const waiting = Number(await pending.textContent());

  await tapAndSettle(page, /Quarto 202 - 2\/4/);
  await expect(frontPage(page).getByText('arraste para excluir')).toHaveCount(2);
  await tapAndSettle(page, 'Adicionar passageiros');
  // Nothing is ticked yet. Two quick taps must raise a single note, as the check after closing it
  // shows.
  await doubleTap(button(page, 'Continuar'));
  await closeNote(page, 'Selecione ao menos um passageiro para adicionar!');
  await expect(page.locator('ion-alert')).toHaveCount(0);
  // The room stands at 2/4, so the third tick is one too many and brings up the note about
  // capacity.
  for (const name of ['Yasmin Assis', 'Lívia Campos', 'Manuela Dias']) {
    await frontPage(page).getByRole('checkbox', { name }).click();
  }
  await closeNote(page, 'Capacidade de passageiros no quarto excedida');
  await expect(frontPage(page)).not.toContainText('Murilo');
  await tapAndSettle(page, 'Continuar');
  await expect(frontModal(page)).toContainText('Passageiros adicionados com sucesso');
  await page.keyboard.press('Escape');
  await expect(page.locator('page-room-list-add-passengers')).toHaveCount(0);
  // Just the first two ids are sent, so the refused third tick has left no trace in the selection.
  expect(await world.requests(`/roomlist/checkin/${placeIdOf(accounts.step5)}/quarto/202`, 'POST')).toMatchObject([
    { body: { idsPassageiros: [9_000_206, 9_000_209], roomlistId: roomListIdOf(PORTO_SOON) } },
  ]);
  // Now at 4/4, the room is marked unavailable and the button for adding is gone.
  await expect(frontPage(page)).toContainText('Status: indisponível');
  await expect(button(page, 'Adicionar passageiros')).toHaveCount(0);

  // A removal answered with the bare text null counts as failed. The script is met once, so the
  // same removal succeeds on the second try.
  await world.script({ method: 'DELETE', path: '*', text: 'null' });
  await tapAndSettle(page, 'excluir GIOVANA LEAL');
  await closeNote(page, 'Tem certeza que deseja remover o GIOVANA LEAL do Quarto 202?', 'Sim');
  await expect(frontModal(page)).toContainText('Houve um erro ao remover passageiro');
  await frontModal(page).getByRole('button').first().click();
  await tapAndSettle(page, 'excluir GIOVANA LEAL');
  await closeNote(page, 'GIOVANA LEAL', 'Sim');
  // The list fixes the order as well, with the new guests sorted among the old one.
  await expect(frontPage(page).locator('.guest strong')).toHaveText([
    'Júlia das Neves',
    'Lívia Campos',
    'Yasmin Assis',
  ]);
  await tapAndSettle(page, 'Voltar');
  await expect(button(page, /Quarto 202 - 3\/4/)).toBeVisible();
  await expect(pending).toHaveText(String(waiting - 1));

  // After a fresh start the counts must come from the server. Neither the introductory note nor
  // the hint about dragging appears a second time.
  await page.goto('/');
  await tapEntry(page, 'Preparativos', 'Room list');
  await tapAndSettle(page, /Quarto 202 - 3\/4/);
  await expect(frontPage(page)).toContainText('Yasmin Assis');
  await expect(frontPage(page)).not.toContainText('arraste');
  await tapAndSettle(page, 'Voltar');
  await tapAndSettle(page, /Passageiros que ainda não foram incluídos/);
  // The remaining passengers agree with the counter seen before, and Giovana is back among them.
  await expect(frontPage(page).getByRole('listitem')).toHaveCount(waiting - 1);
  await expect(frontPage(page)).toContainText('Giovana Leal');
});

test('everybody else only reads, and is told why a room does not open', async ({ page, world }) => {
  await openHome(page, luana);
  await tapEntry(page, 'Preparativos', 'Room list');
  await tapAndSettle(page, /Quarto 102 - 2\/4/);
  await expect(frontPage(page)).toContainText('Sexo: masculino');
  // The one button left is "Voltar", so nothing here can add or remove a guest.
  await expect(frontPage(page).getByRole('button')).toHaveCount(1);
  await tapAndSettle(page, 'Voltar');

  const path = `/roomlist/checkin/${placeIdOf(luana)}/quarto/101`;
  // A message from the server is shown word for word. The empty answer further down has none, and
  // the app's own text takes its place.
  await world.script({ path, body: { error: { message: 'Lista fechada.' } } });
  await tapAndSettle(page, /Quarto 101/);
  await expect(frontModal(page)).toContainText('Lista fechada.');
  await frontModal(page).getByRole('button').first().click();
  await tapAndSettle(page, 'Voltar');
  await world.script({ path, body: {} });
  await tapAndSettle(page, /Quarto 101/);
  await expect(frontModal(page)).toContainText('Houve um erro ao listar os detalhes');
});
