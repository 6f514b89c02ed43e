/*
 * Opens the splash and the tabs by name over another page, and checks each time that this page is
 * gone, home is visible and there is just one main navigation bar.
 */
import { accounts, expect, homeOf, openHome, openPage, settled, test } from '../support.ts';

test('a message that names the splash or the tabs leads home, under one tab bar', async ({ page }) => {
  await openHome(page, accounts.step4);
  for (const name of ['IntroPage', 'TabMenuPage']) {
    await openPage(page, 'AddProposalPage');
    await openPage(page, name);
    await expect(page.locator('page-add-proposal')).toHaveCount(0);
    await expect(homeOf(page)).toBeVisible();
    await settled(page);
    await expect(page.getByRole('navigation', { name: 'Principal' })).toHaveCount(1);
  }
});
