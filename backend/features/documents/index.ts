/*
 * Stores, lists and deletes the photos of a passenger's papers, and tells the home whether
 * identity papers are still missing. What is on file decides: params looks at the documents
 * themselves, and /registrar/docs merely checks access and confirms. The answers replace a
 * document's stored path with a full address.
 */
import type { Feature } from '../../feature.ts';
import { tablePath } from '../../files/paths.ts';
import { keepPicture } from '../../files/uploads.ts';
import { Refusal } from '../../http/service.ts';
import { WHOLE } from '../../http/shapes.ts';
import { DocumentType, documentsOf, fileDocument } from '../../world/documents.ts';
import { paxIdOf } from '../../world/places.ts';

/**
 * Both sides are needed before the identity counts as sent.
 */
const IDENTITY = [DocumentType.FRONT, DocumentType.BACK];
/**
 * Built from the known types and anchored at both ends, so a longer number that merely contains
 * one does not match.
 */
const KNOWN_TYPE = new RegExp(`^(${Object.values(DocumentType).join('|')})$`);

/** Photos of papers: the passenger's, the responsible's, signatures and the financial additive go the same way. */
export const documents: Feature = {
  seedPlace(state, place, booking) {
    if (!booking.documents) return;
    const { id, nome, sobrenome, rg } = state.passengers[paxIdOf(state, place)!]!;
    const path = tablePath('Documento de demonstração', [
      ['Nome', 'RG'],
      [`${nome} ${sobrenome}`, rg],
    ]);
    // Front and back share the same demo picture.
    for (const tipoId of IDENTITY) fileDocument(state, id, tipoId, path);
  },
  params({ state, user, place, paid }) {
    // A user without a passenger is looked up as 0.
    const sent = documentsOf(state, user.paxId ?? 0).map(({ tipoId }) => tipoId);
    // With just the front on file this is true for a paid trip; before payment it is false
    // whatever was sent.
    const missing = paid && !IDENTITY.every((tipoId) => sent.includes(tipoId));
    // The app asks for the papers when both are set.
    return place && { uploadDocs: { docs: { uploadRealizado: missing, apareceBloco: missing } } };
  },
  routes({ Tormi, Vasku }) {
    Vasku.get('/pax/:id/documentos', { auth: 'service' }, (call) =>
      documentsOf(call.state, call.number('id')).map(({ path, ...document }) => ({ ...document, url: call.url(path) })),
    );

    Vasku.post('/pax/:id/documentos', { auth: 'service', body: { tipoId: KNOWN_TYPE } }, (call) => {
      const pax = call.find(call.state.passengers);
      // path is taken out of the answer and returns as url.
      const { path, ...document } = fileDocument(
        call.state,
        pax.id,
        call.number('tipoId'),
        keepPicture(call.world, call.file()),
      );
      return { ...document, url: call.url(path) };
    });

    // 1 for the medical record, 2 for the papers. The home goes by what is really on file.
    Tormi.post('/registrar/docs', { auth: 'user', body: { idUsuario: WHOLE, tipo: /^[12]$/ } }, (call) => {
      if (!call.mayActFor(call.find(call.state.users, 'idUsuario')))
        throw new Refusal(403, { mensagem: 'Acesso negado.' });
      return { status: 1 };
    });

    Vasku.delete('/passageiro/documento/:id', { auth: 'service' }, (call) => {
      // This removes the record from the table; the handler does not touch the picture.
      Reflect.deleteProperty(call.state.documents, call.find(call.state.documents).id);
      return { status: 1 };
    });
  },
};
