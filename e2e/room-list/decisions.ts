/*
 * Describes two decisions in the room list, adding a passenger and removing one, as data: the
 * request each sends, the way to it, the button that triggers it and the sign of success.
 */
import type { Page } from '@playwright/test';
import { Decisions, says, asks, openEntry } from '../decision.ts';
import { arriveAt, tapTo } from '../responsible/steps.ts';
import { accounts, frontModal, frontPage, tap } from '../support.ts';

/**
 * Signs in as the account in charge, closes the introductory note and ends on the details of room
 * 202.
 */
async function openRoom(page: Page): Promise<void> {
  await openEntry(page, [accounts.step5], 'Preparativos', 'Room list');
  await tap(frontModal(page), 'Ok, continuar');
  await frontPage(page).getByRole('button', { name: 'Quarto 202' }).click();
  await arriveAt(page, 'RoomListDetailPage');
}

export const decisions = {
  'record: room mates': {
    request: ['POST', /quarto\/202$/],
    // Stops with one passenger ticked. The deciding tap is left to the button named below.
    async reach({ page }) {
      await openRoom(page);
      await tapTo(page, 'Adicionar passageiros', 'RoomListAddPassengersPage');
      await frontPage(page).getByRole('checkbox', { name: 'Yasmin Assis' }).click();
    },
    button: 'Continuar',
    success: says('Passageiros adicionados'),
  },
  'record: room mate removed': {
    request: ['DELETE', /quarto\/passageiro\/\d+$/],
    reach: ({ page }) => openRoom(page),
    button: 'excluir GIOVANA LEAL',
    confirm: asks('Sim'),
    success: 'page-room-list-detail:not(:has-text("Giovana"))',
  },
} satisfies Decisions;
