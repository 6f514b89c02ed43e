/*
 * Describes the teacher's request as one entry of `decisions`: `reach` fills the three fields by
 * their labels, and sending must lead to the menu page.
 */
import { Decisions, openAs } from '../decision.ts';
import { accounts, frontPage } from '../support.ts';

export const decisions = {
  "record: teacher's request": {
    request: ['POST', /professor\/solicitacao$/],
    async reach({ page }) {
      await openAs(page, [accounts.teacher], 'SouProfessorListPage');
      const typed = { Nome: 'Renata Lopes', 'ID da viagem': '902', CPF: '31021228761' };
      for (const [label, text] of Object.entries(typed)) await frontPage(page).getByLabel(label).fill(text);
    },
    button: 'Enviar',
    success: 'page-new-menu',
  },
} satisfies Decisions;
