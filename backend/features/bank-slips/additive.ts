/*
 * Fills in the text of a financial additive for one passenger and trip, and answers with a link to
 * it as a PDF. The date printed on it comes from the query, not from the clock.
 */
import { pdfPath } from '../../files/paths.ts';
import type { Services } from '../../http/service.ts';
import { DAY, DIGITS } from '../../http/shapes.ts';
import { dayText } from '../../world/days.ts';

/** The model to sign. Its photos come back as documents. */
export function additiveRoutes({ Vasku }: Services): void {
  const query = { data: DAY, propostaId: DIGITS };
  Vasku.get('/pax/:id/aditivos-financeiros/pdf', { auth: 'service', query }, (call) => {
    const { nome, sobrenome } = call.find(call.state.passengers);
    // The trip is found by its `propostaId` from the query, whereas the passenger comes from the
    // id in the path.
    const { destino, embarque } = call.find(call.state.trips, 'propostaId');
    const lines = [
      `Passageiro: ${nome} ${sobrenome}`,
      `Viagem: ${destino}, com embarque em ${dayText(embarque)}`,
      'Assumo, como Responsável Financeiro, os pagamentos desta viagem.',
      `Data: ${dayText(call.text('data'))}`,
      'Assinatura: ______________________________',
    ];
    return { link: call.url(pdfPath('aditivo-financeiro', 'Aditivo financeiro', lines)) };
  });
}
