/*
 * Describes three check-list actions as data: the request each one sends, how to get to the
 * button, and what shows that it worked. Each reach stops just short of the deciding tap, which is
 * left to button and, for the deletion, confirm. Two of them share the way into the category
 * Roupas.
 */
import type { Page } from '@playwright/test';
import { luana } from '../../backend/features/trip-tools/accounts.ts';
import { Decisions, asks, openAs } from '../decision.ts';
import { arriveAt, tapTo } from '../responsible/steps.ts';
import { frontModal, frontPage, tap } from '../support.ts';

async function openCategory(page: Page): Promise<void> {
  await openAs(page, [luana], 'ChecklistPage');
  await tapTo(page, 'Categorias', 'ChecklistCategoriasPage');
  await frontPage(page).getByRole('button', { name: 'Roupas' }).click();
  await arriveAt(page, 'ChecklistItemsPage');
}

/**
 * The patterns end in a dollar sign so that neighbouring paths stay apart: checklist/item matches,
 * checklist/item/marcar does not.
 */
export const decisions = {
  'check-list: category added': {
    request: ['POST', /checklist\/categoria$/],
    async reach({ page }) {
      await openAs(page, [luana], 'ChecklistPage');
      await tapTo(page, 'Categorias', 'ChecklistCategoriasPage');
      await tap(page, 'Adicionar Categoria');
      await frontModal(page).getByRole('textbox').fill('Fantasias');
    },
    button: 'Adicionar',
    success: 'page-checklist-categorias:has-text("Fantasias")',
    endsWith: 'back',
  },
  'check-list: items added': {
    request: ['POST', /checklist\/item$/],
    // Enter only puts the name on the page; nothing is sent until Salvar is tapped, so reach may
    // safely go this far.
    async reach({ page }) {
      await openCategory(page);
      await tapTo(page, 'Adicionar itens', 'AddChecklistItemPage');
      await frontPage(page).getByRole('textbox').fill('Glitter');
      await page.keyboard.press('Enter');
    },
    button: 'Salvar',
    success: 'page-checklist-items:has-text("Glitter")',
  },
  'check-list: category deleted': {
    request: ['DELETE', /checklist\/categoria\/\d+$/],
    reach: ({ page }) => openCategory(page),
    button: 'Excluir categoria',
    confirm: asks('Sim'),
    success: 'page-checklist-categorias',
  },
} satisfies Decisions;
