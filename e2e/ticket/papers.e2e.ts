/*
 * Takes the papers of a trip through the browser: the e-voucher, the transfer and the financial
 * additive. Each test opens the app as a passenger or as a responsible adult, goes in through the
 * menu or straight to a page, and compares what is shown with the requests the world recorded.
 * Failures are scripted for a single reply, so the same button can be pressed again and meet the
 * world's normal answer.
 */
import { alice, bruno, claudia, diego } from '../../backend/features/bank-slips/accounts.ts';
import { day, dayText } from '../../backend/world/days.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { PORTO } from '../../backend/world/trips.ts';
import {
  accounts,
  choosePhoto,
  doubleTap,
  expect,
  frontModal,
  openAsResponsible,
  openHome,
  openPage,
} from '../support.ts';
import { stackNames, tapEntry, tapSubEntry, test, button } from '../support.ts';
import { closeErrorModal, closeModal, watchOpened } from './support.ts';

test('the e-voucher is shared whole, also what was folded away', async ({ page, world }) => {
  await openHome(page, diego);
  await tapEntry(page, 'Meu pedido', 'E-voucher');
  const voucher = page.locator('e-voucher');
  await expect(voucher).toContainText('Hotel: Hotel Brisa do Mar | 12');
  const asked = await world.requests(`/usuarios/checkin/${placeIdOf(diego)}/voucher`);
  // `isResp` tells whether a responsible adult is asking; here the passenger asks for himself.
  expect(asked).toMatchObject([{ auth: 'service', query: { isResp: 'false' } }]);

  const share = async (): Promise<number> => {
    // The wait for the download starts together with the click, so a quick download is not missed.
    const [download] = await Promise.all([page.waitForEvent('download'), button(voucher, 'Compartilhar').click()]);
    // The image is decoded inside the page, where its URL can be fetched, and only its height
    // comes back.
    return page.evaluate(
      async (url) => (await createImageBitmap(await (await fetch(url)).blob())).height,
      download.url(),
    );
  };
  const whole = await share();
  await button(voucher, 'Voo de ida').click();
  await expect(voucher).not.toContainText('AT 4120');
  // With the outward flight folded the picture is as tall as before, so the folded part is in it.
  // The screen itself stays folded afterwards.
  expect(await share()).toBe(whole);
  await expect(voucher).not.toContainText('AT 4120');
});

test('an e-voucher that is not out yet says when, and leaves', async ({ page, world }) => {
  await openAsResponsible(page, claudia, alice);
  await tapEntry(page, 'Meu pedido', 'E-voucher');
  await closeModal(page, 'estará disponível a partir de');
  // Closing the message also takes the voucher page off the stack, leaving the submenu on top.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'NewSubMenuPage']);
  const asked = await world.requests(`/usuarios/checkin/${placeIdOf(alice)}/voucher`);
  expect(asked).toMatchObject([{ query: { isResp: 'true' } }]);

  // Opened directly instead of through the menu, the page reports an error, but the loader must go
  // away and the share button must stay usable.
  await openPage(page, 'EVoucher');
  await closeModal(page, 'Houve um erro ao carregar o E-Voucher!');
  await expect(page.locator('loading-component')).toHaveCount(0);
  await expect(button(page.locator('e-voucher'), 'Compartilhar')).toBeEnabled();
});

test('a passenger accepts a transfer, and only an acceptance counts as one', async ({ page, world }) => {
  const acceptance = `/viagens/transferencia/solicitacao/5001/passageiros/${diego.paxId}`;
  await openHome(page, diego);
  // A state that the app doesn't know is told, and can be asked for again.
  const request = `/viagens/transferencia/solicitacao/passageiros/${diego.paxId}`;
  // Status 3 is scripted for one reply only, so Tentar novamente gets the real request and the
  // form appears.
  await world.script({ path: request, body: [{ solicitacaoId: 5001, statusId: 3 }] });
  await tapEntry(page, 'Meu pedido', 'Transferência de viagem');
  const screen = page.locator('page-transf-trip');
  await expect(screen).toContainText('A situação desta solicitação não está disponível');
  await button(screen, 'Tentar novamente').click();
  await button(screen, 'Enviar').click();
  await expect(screen).toContainText('campo obrigatório');
  await screen.getByRole('checkbox').click();
  await expect(screen).not.toContainText('campo obrigatório');
  // Without the tick, Enviar only marked the field. Ticking the box clears the mark and sends
  // nothing either.
  expect(await world.requests(acceptance)).toEqual([]);

  await world.script({ path: acceptance, body: { error: { message: 'O prazo terminou.' } } });
  await button(screen, 'Enviar').click();
  await expect(frontModal(page)).toContainText('O prazo terminou.');
  await frontModal(page).getByRole('button').last().click();
  // The refusal left the box ticked, so Enviar can be pressed again at once. The two recorded
  // bodies are the refused one and a single one for this double tap.
  await doubleTap(button(screen, 'Enviar'));
  await expect(screen).toContainText('Status: Aceito');
  expect((await world.requests(acceptance)).map(({ body }) => body)).toEqual([{ statusId: 2 }, { statusId: 2 }]);
  await button(screen, 'Ler termos').click();
  await closeModal(page, 'Termo de transferência de viagem', 'Fechar');

  await button(screen, 'Voltar').click();
  await expect(screen).toHaveCount(0);
  // Opened anew, the page shows the acceptance with its date, so it no longer rests on what the
  // earlier visit held.
  await tapSubEntry(page, 'Transferência de viagem');
  await expect(screen).toContainText(`Aceito em: ${dayText(day())}`);
});

test('a transfer that a message is about is accepted for that child, whoever is chosen', async ({ page, world }) => {
  const { family, daughter, son } = accounts;
  // The transfer belongs to the son, while the daughter is the child chosen when the app opens.
  const transfer = { id: 5002, placeId: placeIdOf(son), askedOn: day(), embarque: day(), hotel: 'Hotel Sol' };
  await world.patch({ transfers: { [transfer.id]: transfer } });
  await openAsResponsible(page, family, daughter);
  await openPage(page, 'TransfTripPage', { params: { paxId: son.paxId, viagemId: PORTO } });
  const screen = page.locator('page-transf-trip');
  await screen.getByRole('checkbox').click();
  await button(screen, 'Enviar').click();
  await expect(screen).toContainText('Status: Aceito');
  // The path carries the son's `paxId`, so the page followed its parameters and not the chosen
  // child.
  expect(await world.requests(`/viagens/transferencia/solicitacao/5002/passageiros/${son.paxId}`)).toHaveLength(1);
});

test('the additive is fetched and handed in, though one page fails at first', async ({ page, world }) => {
  const documents = `/pax/${bruno.paxId}/documentos`;
  const modelPath = `/pax/${bruno.paxId}/aditivos-financeiros/pdf`;
  await openHome(page, bruno);
  // Scripted before the entry is tapped, because opening the page already fetches the model.
  await world.script({ path: modelPath, status: 500 });
  await tapEntry(page, 'Meu pedido', 'Aditivo financeiro');
  const intro = page.locator('page-financial-additive');
  // Watching starts before Baixar modelo is tapped, so that the opened file is recorded.
  const opened = await watchOpened(page);
  await closeErrorModal(page);
  await button(intro, 'Baixar modelo').click();
  await expect.poll(opened).toEqual([expect.stringContaining('aditivo-financeiro.pdf')]);
  const query = { data: day(), propostaId: `${PORTO}` };
  // The failed fetch and the one from the button ask with the same date and trip.
  expect(await world.requests(modelPath)).toMatchObject([{ query }, { query }]);

  const upload = page.locator('page-financial-additive-upload');
  const photograph = async (name: RegExp): Promise<void> => {
    await choosePhoto(page, () => upload.getByRole('button', { name }).click());
    await closeModal(page, 'Certifique-se', 'Usar esta');
  };
  await button(intro, 'Enviar aditivo').click();
  await photograph(/Primeira página/);
  // With only the first page chosen, Continuar asks for all documents.
  await button(upload, 'Continuar').click();
  await closeModal(page, 'Selecione todos os documentos');
  await photograph(/Segunda página/);
  // One of the two uploads fails, and it may be either page. That is why the checks below look for
  // whichever button says Enviada instead of naming a page.
  await world.script({ method: 'POST', path: documents, body: { error: true } });
  await button(upload, 'Continuar').click();
  await closeErrorModal(page);
  await expect(upload.getByRole('button', { name: /Enviada/ })).toBeDisabled();

  // At the next visit the page that arrived is there, and the other is enough.
  await button(upload, 'Voltar').click();
  await expect(upload).toHaveCount(0);
  await button(intro, 'Enviar aditivo').click();
  await expect(upload.getByRole('button', { name: /Enviada/ })).toBeDisabled();
  // The pattern fits only the button of the page still missing, since a click needs exactly one
  // match.
  await photograph(/página$/);
  await button(upload, 'Continuar').click();
  const sent = page.locator('page-financial-additive-sent');
  await expect(sent).toContainText('Enviado!');
  // Two posts came from the first attempt and one from the second: the page that had arrived was
  // not sent again.
  expect(await world.requests(documents, 'POST')).toHaveLength(3);

  await button(sent, 'Voltar para Home').click();
  // The menu must be on top of the stack before its entry is tapped again.
  await expect.poll(async () => (await stackNames(page)).at(-1)).toBe('NewMenuPage');
  await tapEntry(page, 'Meu pedido', 'Aditivo financeiro');
  await expect(intro.last()).toContainText('Enviado!');
});
