/*
 * Builds the data behind the settings list: blocks of items, each with a text key, an icon and an
 * action. The constant lists hold the fixed rows, and settingsBlocks joins them for one user each
 * time it is called. The settings page draws the result and decides by `action` what a tap does.
 */
import { CONTENT } from '../../core/content/content-route';
import { isResponsible } from '../../core/session/profiles';

/**
 * A page name exists only on items whose `action` is 'page', so code has to test the action before
 * it reads `page` or `params`.
 */
export type SettingsItem = { subTitle: string; icon: string } & (
  { action: 'page'; page: string; params?: { id: number } } | { action: 'push' | 'delete' | 'invite' | 'site' }
);

export interface SettingsBlock {
  title?: string;
  itens: readonly SettingsItem[];
}

const ACCOUNT: readonly SettingsItem[] = [
  { subTitle: 'TEXT.settings.changeInfo', icon: 'lapis', action: 'page', page: 'ChangeInfoPage' },
  { subTitle: 'TEXT.settings.changePassword', icon: 'lock', action: 'page', page: 'ChangePasswordPage' },
  { subTitle: 'TEXT.settings.notification', icon: 'bell', action: 'push' },
  {
    subTitle: 'TEXT.settings.dataUsageAuthorization',
    icon: 'checklist',
    action: 'page',
    page: 'DataUsageAuthorizationPage',
  },
];
const DELETE: SettingsItem = { subTitle: 'TEXT.settings.delete', icon: 'trash', action: 'delete' };
const INVITE: SettingsItem = { subTitle: 'TEXT.settings.inviteFriend', icon: 'share', action: 'invite' };
const legalText = (subTitle: string, id: number): SettingsItem => ({
  subTitle,
  icon: 'doc',
  action: 'page',
  page: 'ContentPage',
  params: { id },
});
const ABOUT: readonly SettingsItem[] = [
  { subTitle: 'TEXT.settings.site', icon: 'toga', action: 'site' },
  legalText('TEXT.settings.privacyPolitics', CONTENT.privacy),
  legalText('TEXT.settings.useLicense', CONTENT.terms),
];

/** The settings of a user of this `tipo`. Who travels may invite friends; who only pays is not asked to. */
export function settingsBlocks(tipo: number | undefined, mayDelete: boolean): SettingsBlock[] {
  // With `mayDelete` the rows are copied into a new array; adding DELETE to ACCOUNT itself would
  // leave it there for later calls. A user who is not responsible and may not delete gets three
  // blocks, of 4, 1 and 3 items.
  return [
    { title: 'TEXT.settings.title', itens: mayDelete ? [...ACCOUNT, DELETE] : ACCOUNT },
    ...(isResponsible({ tipo }) ? [] : [{ itens: [INVITE] }]),
    { title: 'TEXT.settings.about', itens: ABOUT },
  ];
}
