/*
 * Takes the decisions listed in `ROADS` from the messages to their success, then follows the
 * button home. `buttonOf` walks to the decision as in the other tests, but `beginAtMessages` has
 * changed where the walk begins. The stack of pages is checked at both ends: the messages lie at
 * its bottom before, and the home stands alone after.
 */
import { Decision, buttonOf, named } from '../decision.ts';
import { beginAtMessages, expect, frontModal, homeOf, settled, stackNames, test } from '../support.ts';
import { DECISIONS } from './decisions.ts';

/** Roads that end at a screen with a way home, and what that says. */
const ROADS: Partial<Record<keyof typeof DECISIONS, string>> = {
  'kit: order': 'Voltar para a Home',
  'parties: order by card': 'Voltar para a Home',
  'parties: order by PIX': 'Voltar para a Home',
  'parties: refund to the card': 'Voltar para a Home',
  'record: medical': 'Voltar para a Home',
  'record: medical, older': 'Voltar para a Home',
  'record: responsible, named by the passenger': 'Ver status',
  'record: second responsible': 'Voltar para a Home',
  'shop: order by PIX': 'Voltar para a Home',
  'shop: order by card': 'Voltar para a Home',
  'trip: order by card': 'Voltar para a Home',
  'trip: order by slip': 'Home',
  'upload: financial additive': 'Voltar para Home',
};

for (const [name, home] of Object.entries(ROADS)) {
  test(`${name}: the road that began at a message ends at the home, and the messages can be read`, async ({
    page,
    world,
  }) => {
    // Seen as a plain `Decision`, so that `confirm` can be asked for even where a row has none.
    const decision: Decision = DECISIONS[name as keyof typeof DECISIONS];
    // Must come before `buttonOf`, which does the walking.
    beginAtMessages(page);
    await (await buttonOf({ page, world }, decision)).click();
    if (decision.confirm) await (await decision.confirm(page)).click();
    await expect(page.locator(decision.success)).toBeVisible();
    await settled(page);
    expect((await stackNames(page))[0]).toBe('NotificationPage');
    await named(page, home).last().click();
    // The row of the responsible named by the passenger has one more modal to answer before the
    // home comes.
    if (name.includes('named by')) await frontModal(page).getByRole('button').last().click();
    await settled(page);

    await expect(homeOf(page)).toBeVisible();
    // Equality, not just a visible home: a home laid on top of the old road would leave more names
    // in the stack.
    expect(await stackNames(page)).toEqual(['NewMenuPage']);
    const bar = page.getByRole('navigation', { name: 'Principal' });
    await expect(bar.getByRole('button')).toHaveCount(3);
    await bar.getByRole('button', { name: 'Notificações' }).click();
    await expect(page.locator('page-notification')).toBeVisible();
    await expect(bar).toBeVisible();
    // The messages open as a stack of their own, with nothing left from the finished road.
    expect(await stackNames(page)).toEqual(['NotificationPage']);
  });
}
