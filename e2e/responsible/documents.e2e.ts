/*
 * Follows the responsible's two document pictures from the camera to the server and back. Sending
 * without pictures is refused, sending again adds nothing, and a picture deleted after coming back
 * to the page is gone from the records. The passenger's own paper, put there beforehand, must come
 * through untouched.
 */
import { manuela, patricia } from '../../backend/features/responsible-data/accounts.ts';
import {
  choosePhoto,
  expect,
  frontModal,
  frontPage,
  openAsResponsible,
  tapEntry,
  tapSubEntry,
  test,
  button,
} from '../support.ts';
import { arriveAt, dismiss, tapTo } from './steps.ts';

test("the responsible's document is photographed, sent once, found again and deleted", async ({ page, world }) => {
  const path = `/pax/${manuela.paxId}/documentos`;
  // A locator is looked up anew at each use, so it can be made before the page is open and still
  // holds after coming back.
  const cards = frontPage(page).locator('photo-card');
  // The passenger's own papers lie in the same file.
  await world.patch({ documents: { 3001: { id: 3001, paxId: manuela.paxId, tipoId: 1075, path: '/' } } });
  await openAsResponsible(page, patricia, manuela);
  await tapEntry(page, 'Informações de Manuela', 'Documento do responsável');
  await arriveAt(page, 'RespScanDocumentPage');
  await button(page, 'Cadastrar documentos').click();
  await expect(frontModal(page)).toContainText('Selecione todos os documentos para continuar.');
  await frontModal(page).getByRole('button', { name: 'Ok' }).click();

  for (const card of [cards.first(), cards.last()]) {
    await choosePhoto(page, () => card.getByRole('button').click());
    await page.getByRole('button', { name: 'Usar esta' }).click();
    await expect(card).toContainText('Falta enviar');
  }
  // The second round gets the same message, but the requests below show one upload for each
  // picture.
  for (let sent = 0; sent < 2; sent++) {
    await button(page, 'Cadastrar documentos').click();
    await dismiss(page, 'Documentos enviado com sussesso!');
  }
  const types = (await world.requests(path, 'POST')).map(({ body }) => Number(body?.['tipoId']));
  // Sorted, so that the order of the uploads does not matter.
  expect(types.sort()).toEqual([1076, 1079]);

  await tapTo(page, 'Voltar', 'NewSubMenuPage');
  await tapSubEntry(page, 'Documento do responsável');
  await arriveAt(page, 'RespScanDocumentPage');
  await cards.last().getByRole('button', { name: 'Deletar documentos' }).click();
  await frontModal(page).getByRole('button', { name: 'Deletar' }).click();
  // The first card is still sent; the second is back to its bare title.
  await expect(cards).toHaveText([/Enviada/, /^\s*RG ou CNH\s*\(verso\)\s*$/]);
  const { documents } = await world.records<{ documents: Record<string, { paxId: number; tipoId: number }> }>();
  const left = Object.values(documents).filter(({ paxId }) => paxId === manuela.paxId);
  // 1079 was the last card's picture, and 1075 is the passenger's own.
  expect(left.map(({ tipoId }) => tipoId)).toEqual([1075, 1076]);
});
