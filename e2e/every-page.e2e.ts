import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { Page } from '@playwright/test';
import { PAGES } from '../src/app/core/navigation/page-table.ts';
import { Account, accounts, expect, openApp, openPage, openSignedIn, test } from './support.ts';

interface Sample {
  params?: object;
  /** Who is signed in; `null` for pages from before the sign-in. */
  as?: Account | null;
}

const LONG = 'Maria Eduarda Nascimento de Albuquerque Vasconcelos';
const MENU_PARAMS = { viagemId: 7001, propostaId: 7001, artigo: 'da', preposicao: 'em', destinoNome: 'Porto Seguro' };
const ENTRY = {
  id: 34,
  controller: 'MyOrder',
  descricao: 'Meu pedido',
  icone: 'bag',
  subMenu: [
    { id: 10, controller: 'MyTicketListPage', descricao: 'Boletos', icone: 'ticket' },
    { id: 3, controller: 'ProposalPage', descricao: `Proposta ${LONG}`, icone: 'proposalSchool' },
  ],
};
const MENU = { etapa: 2, controller: 'Step2', menuSuperior: [ENTRY], params: MENU_PARAMS };
const visitor = (params?: object): Sample => ({ params, as: null });

/** What each page is opened with. A page of the table that is missing here fails the first test. */
const SAMPLES: Record<string, Sample> = {
  AccessCodePage: visitor({ isResponsible: false }),
  AccountTypePage: visitor({ isResponsible: true }),
  CodeSentPage: visitor(),
  ConfirmImagePage: { params: { url: 'assets/images/welcome-1.svg' } },
  ConfirmPage: { params: { title: 'Atenção', message: `Deseja enviar as respostas de ${LONG}?` } },
  ContactCenterPage: {},
  ContentPage: visitor({ id: 9 }),
  CreateResponsiblePasswordPage: { as: accounts.family },
  FinishedRegisterPage: visitor(),
  FunctionalitiesPage: {},
  GenericMessagePage: { params: { title: LONG, message: 'Voltamos já.', cupom: 'PORTO10', changeButton: true } },
  GenericRequestErrorPage: { params: { message: `${LONG} não pode mudar de grupo.` } },
  InfoModalPage: {
    params: { title: 'Atenção!', info: `Olá ${LONG}`, buttonTitle: 'Ok', infoEmail: 'ou <br> escreva' },
  },
  InformationPage: visitor({ params: 'responsible' }),
  InitAppPage: visitor({ params: { bloqueio: true, atualizacao: true, mensagem: 'Atualize o app.' } }),
  IntroPage: {},
  LoginDataPage: visitor({ isResponsible: true }),
  LoginPage: visitor({ isResponsible: 1, celUser: '(11) 9 0000-0009' }),
  MenuPage: {},
  ModalProgramacaoPortoPage: { params: { params: { modalPromocao: { hobilitado: true, diasPromocao: 12 } } } },
  ModalUserAccessCodePage: visitor(),
  MyPaxPage: { as: accounts.family },
  MyQrCodePage: {},
  NewMenuPage: { as: accounts.step5 },
  NewMenuSearchModalPage: { params: { menu: MENU, top: 20 } },
  NewPasswordSentPage: visitor(),
  NewSubMenuPage: { params: { param: ENTRY, pageParams: MENU_PARAMS } },
  NoProposalPage: { params: { params: MENU_PARAMS } },
  NotificationPage: {},
  PassengerLoginPage: visitor(),
  PasswordRecoverPage: visitor(),
  PasswordSentPage: visitor(),
  PaxNotFoundPage: visitor(),
  PaxVerifyPage: visitor({
    cpf: '529.982.247-25',
    params: [
      { id: 1, paxUsuarioId: 2, nome: LONG },
      { id: 3, paxUsuarioId: 4, nome: 'Theo' },
    ],
  }),
  PermissionPage: {},
  PhoneRegisterConfirmationPage: visitor({ phone: '(11) 9 0000-0009', isResponsible: true }),
  PhoneVerificationPage: visitor(),
  ProfileSelectionPage: visitor(),
  QuitPage: { params: { desativarConta: true } },
  ReceiveNotificationsSwitchPage: {},
  RegisterUserMailPage: visitor(),
  RequestErroPage: visitor(),
  SouProfessorListPage: { as: accounts.teacher },
  SouProfessorPage: { as: accounts.teacher },
  SouProfessorViewPage: {
    as: accounts.teacher,
    params: {
      params: {
        idProposta: 901,
        nome: LONG,
        documento: '31021228761',
        dataCriacao: '2026-03-05T10:00:00Z',
        status: 'A',
      },
    },
  },
  TabMenuPage: {},
  TavrinTripPage: visitor(),
  TipoEnvioModalPage: visitor({ texto: 'De qual maneira deseja receber o código de autenticação?' }),
  TravelSelectionPage: { as: accounts.twoTrips, params: { travelId: 1 } },
  UserAreaPage: visitor({ isResponsible: true }),
  UserExistingPage: visitor({ params: '(11) 9 0000-0009' }),
  UserNamePage: visitor(),
  UserNotFoundLoginPage: visitor(),
  UserNotfound: visitor(),
  VerifyUserPage: visitor(),
  WelcomePage: visitor(),
};

const AXE = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

test('every page of the table has a sample', () => {
  expect(Object.keys(SAMPLES).sort()).toEqual(Object.keys(PAGES).sort());
});

for (const [name, { params, as = accounts.step4 }] of Object.entries(SAMPLES)) {
  test(`${name} stands, with and without the server`, async ({ page, world }) => {
    if (as) await openSignedIn(page, as);
    else await openApp(page);
    await expect(page.locator(as ? 'page-tab-menu' : 'page-verify-user')).toBeVisible();
    await settled(page);

    const modal = Boolean(PAGES[name as keyof typeof PAGES]?.modal);
    expect(await openPage(page, name, params)).toBe(true);
    if (modal) await expect(page.locator('ion-modal').last()).toBeVisible();
    await settled(page);
    await check(page);

    await world.script({ path: '*', status: 500, body: null, times: 0 });
    await openPage(page, name, params);
    await settled(page);
    await check(page);
  });
}

test('the shared pieces stand side by side', async ({ page }) => {
  await openApp(page);
  await expect(page.locator('page-verify-user')).toBeVisible();
  await page.evaluate('openSpecimens()');
  const specimens = page.locator('specimens-page');
  await expect(specimens).toContainText('R$ 1.234.567,89');
  await settled(page);
  await check(page);

  await specimens.getByRole('button', { name: 'Escola' }).click();
  await page.getByPlaceholder('Pesquisar').fill('sao joao 42');
  await page.getByRole('button', { name: 'Escola São João 42' }).click();
  await expect(specimens).toContainText('Escola São João 42');
  await expect(specimens.getByRole('button', { name: 'Escola' })).toBeFocused();
});

/** No overlay, and nothing under way. */
async function settled(page: Page): Promise<void> {
  await page.waitForLoadState('networkidle');
  await expect(page.locator('loading-component')).toHaveCount(0);
}

async function check(page: Page): Promise<void> {
  const text = await page.evaluate(() => document.body.innerText);
  expect(text).not.toMatch(/\b(TEXT|VALIDATORS|PLACEHOLDERS|ERRORS)\.|undefined|\[object|NaN|{{/);
  await page.evaluate(AXE);
  const faults = await page.evaluate(async () => {
    const { axe } = window as unknown as { axe: { run: (options: object) => Promise<{ violations: Violation[] }> } };
    interface Violation {
      id: string;
      impact: string;
      nodes: { html: string; failureSummary: string }[];
    }
    const { violations } = await axe.run({ resultTypes: ['violations'] });
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html.slice(0, 160)).join(' | ')}`);
  });
  expect(faults).toEqual([]);
}
