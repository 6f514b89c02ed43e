/*
 * Tests for confirming a passenger's RG and CPF and for photographing the papers. A shared helper
 * carries one photo from the card to the success message, and the tests then read the recorded
 * requests to see whose file it went into. The last two tests concern the passenger remembered
 * between pages: one who was just saved takes precedence over the signed-in child, and one whose
 * steps were abandoned does not.
 */
import type { Page } from '@playwright/test';
import { bruna, tiago } from '../../backend/features/registration/accounts.ts';
import {
  accounts,
  choosePhoto,
  doubleTap,
  expect,
  frontModal,
  leaveModal,
  openAsResponsible,
  openHome,
  openPage,
  test,
} from '../support.ts';
import { ADDRESS, answer, at, bodies, submit } from './steps.ts';

/**
 * Expects the scan page to be in front and takes the card by the name of its button. The text
 * Falta enviar is awaited before sending, as it shows that the page has accepted the photo. The
 * closing Ok matters too: with the message still open, the next call could not reach the cards.
 */
async function sendPhoto(page: Page, card: string): Promise<void> {
  const scan = await at(page, 'pax-scan-document');
  await choosePhoto(page, () => scan.getByRole('button', { name: card }).click());
  await expect(scan).toContainText('Falta enviar');
  await scan.getByRole('button', { name: 'Cadastrar documentos' }).click();
  await answer(page, 'Sim!');
  await expect(page.locator('page-generic-message')).toContainText('Documentos enviado com sucesso!');
  await answer(page, 'Ok');
}

test("the home's block asks for the papers until both sides are in", async ({ page, world }) => {
  const { step5 } = accounts;
  const home = await openHome(page, step5);
  // Makes the first load of the sent documents fail. Both cards must show even then, and the retry
  // must leave two of them, not add two more.
  await world.script({ path: `/pax/${step5.paxId}/documentos`, status: 500, body: null });
  await home.getByRole('button', { name: 'Enviar documentos' }).click();
  const scan = await at(page, 'pax-scan-document');
  await leaveModal(page);
  await expect(scan.locator('photo-card')).toHaveCount(2);
  await scan.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(scan.locator('photo-card')).toHaveCount(2);
  // Tried with no photo chosen, which must bring a message and no upload. The list of uploads
  // further down would show one.
  await scan.getByRole('button', { name: 'Cadastrar documentos' }).click();
  await expect(frontModal(page)).toContainText('Selecione todos os documentos para continuar.');
  await answer(page, 'Ok');

  await sendPhoto(page, 'Frente do RG');
  // One side alone does not complete the papers, so the notice to /registrar/docs must not have
  // gone out before the back is in.
  expect(await world.requests('/registrar/docs')).toEqual([]);
  await sendPhoto(page, 'Verso do RG');
  expect(await bodies(world, `/pax/${step5.paxId}/documentos`, 'POST')).toMatchObject([
    { tipoId: '1075' },
    { tipoId: '1078' },
  ]);
  // Polled, because the success message does not prove that this later request has been answered
  // already.
  await expect
    .poll(() => world.requests('/registrar/docs'))
    .toMatchObject([{ body: { idUsuario: step5.id, tipo: 2 }, status: 200 }]);

  await scan.getByRole('button', { name: 'Voltar' }).click();
  await expect(home).toBeVisible();
  await expect(home.getByRole('button', { name: 'Enviar documentos' })).toHaveCount(0);
});

test('an adult confirms her numbers and is asked for a proof of schooling too', async ({ page, world }) => {
  // Born in 2001 she is an adult, and the card for the proof of schooling appears. The patch comes
  // before the home is opened, so no page has seen her former age.
  await world.patch({ passengers: { [bruna.paxId]: { nascimentoData: '2001-05-04' } } });
  await openHome(page, bruna);
  await page.getByRole('navigation').getByRole('button').last().click();
  await page.getByRole('button', { name: 'Confira o seu RG' }).click();
  await expect((await at(page, 'pax-documents')).getByLabel('RG')).toHaveValue(bruna.rg);
  // Meanwhile her mother corrects the phone.
  const celular = '11955550000';
  // Changed only after the RG field has shown its value, so the form was loaded with the old
  // phone. The POST below must carry the new one.
  await world.patch({ passengers: { [bruna.paxId]: { celular } } });
  // Typed with punctuation, expected without: 22.333.444-X goes out as 22333444X.
  await submit(page, 'pax-documents', { rg: '22.333.444-X' });
  await sendPhoto(page, 'Comprovante de Escolaridade');

  expect(await bodies(world, '/pax', 'POST')).toMatchObject([
    { paxId: bruna.paxId, nome: 'Bruna', rg: '22333444X', cpf: bruna.cpf, celular },
  ]);
  expect(await bodies(world, `/pax/${bruna.paxId}/documentos`, 'POST')).toMatchObject([{ tipoId: '1080' }]);

  // Two quick taps ask once, and open one camera. A photo that was taken again does not give way to the one before.
  await sendPhoto(page, 'Comprovante de Escolaridade');
  const proof = page.locator('photo-card').last();
  await doubleTap(proof.getByRole('button', { name: 'Deletar documentos' }));
  await answer(page, 'Deletar');
  await expect(proof).not.toContainText('Enviada');
  // A second question left over from the double tap would still be on the screen here.
  await expect(page.locator('ion-alert')).toHaveCount(0);
  // Checks the stored documents too, since the card could look empty while the earlier photo was
  // still on file.
  expect(Object.values((await world.records<{ documents: object }>()).documents)).not.toContainEqual(
    expect.objectContaining({ paxId: bruna.paxId }),
  );
  // The wait for the file chooser is started before the taps, so the event cannot be missed. A
  // single file input afterwards shows that the second tap opened nothing.
  await Promise.all([page.waitForEvent('filechooser'), doubleTap(proof.getByRole('button'))]);
  await expect(page.locator('input[type=file]')).toHaveCount(1);
});

test("the photos of a passenger who was just saved do not go into his sister's file", async ({ page, world }) => {
  const { family, daughter } = accounts;
  const { paxId: id, nome, sobrenome, sexo, email, celular, rg } = tiago;
  await openAsResponsible(page, family, daughter);
  // The passenger is handed over under id, while the account calls it paxId, hence the renaming
  // above. The documents page is then opened without parameters and must still pick him rather
  // than the daughter.
  await openPage(page, 'PaxNamePage', { passenger: { ...ADDRESS, id, nome, sobrenome, sexo, email, celular, rg } });
  await openPage(page, 'PaxDocumentsPage');
  await expect((await at(page, 'pax-documents')).getByLabel('RG')).toHaveValue(rg);
  await submit(page, 'pax-documents');
  await sendPhoto(page, 'Frente do RG');

  // Takes the last access request, which must tie the new passenger to the signed-in responsible.
  expect((await bodies(world, '/usuarios/responsavel/acesso', 'POST')).at(-1)).toMatchObject({
    paxId: id,
    respUsuarioId: family.id,
  });
  expect(await world.requests(`/pax/${id}/documentos`, 'POST')).toHaveLength(1);
  // No method is given, so the check is not limited to uploads: her documents must not be asked
  // for either.
  expect(await world.requests(`/pax/${daughter.paxId}/documentos`)).toEqual([]);
});

test('steps that were given up do not decide whose numbers are asked for', async ({ page }) => {
  const { family, daughter } = accounts;
  const home = await openAsResponsible(page, family, daughter);
  await openPage(page, 'PaxNamePage', { passenger: { id: tiago.paxId, nome: tiago.nome, rg: tiago.rg } });
  await (await at(page, 'pax-name')).getByRole('button', { name: 'Voltar' }).click();
  // The home must be visible again before the next page opens, so that the steps have really been
  // left. After that the numbers shown are the daughter's.
  await expect(home).toBeVisible();
  await openPage(page, 'PaxDocumentsPage');
  await expect((await at(page, 'pax-documents')).getByLabel('RG')).toHaveValue(daughter.rg);
});
