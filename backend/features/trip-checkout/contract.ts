/*
 * Builds the legal texts of a trip in Portuguese, with HTML inside: the clauses of its contract
 * and the term that names the passenger. Both are put together anew from the trip at each call, so
 * a changed destination or day of departure shows at once. The routes hand the result out as it
 * is.
 */
import { dayText } from '../../world/days.ts';
import { GUARANTEE_DAYS } from '../../world/prices.ts';
import type { Passenger, Trip } from '../../world/state.ts';

/** As the legal service sends them: in no particular order. */
export function clausesOf(trip: Trip, withGuarantee: boolean) {
  // All clauses share the contract's title. A clause that passes no pgc gets 0, which marks it as
  // part of every contract.
  const clause = (ordem: number, tituloTexto: string, texto: string, pgc = 0) => ({
    ordem,
    tituloContrato: `Contrato de viagem para ${trip.destino}`,
    tituloTexto,
    texto,
    pgc,
  });
  // The numbers stand here as 3, 1, 2, 4, so whoever shows the clauses has to sort them by ordem.
  // Without the guarantee the filter drops clause 4 and leaves 3, 1, 2.
  return [
    clause(
      3,
      '3. Cancelamento',
      '<p>O cancelamento deve ser pedido por escrito. Incidem as seguintes multas:</p><ul><li>10% até 90 dias antes do embarque;</li><li>20% até 30 dias antes;</li><li>30% depois disso.</li></ul>',
    ),
    clause(
      1,
      '1. Objeto',
      `<p>A Tavrin Viagens organiza a viagem de formatura do ${trip.turma} do ${trip.colegio} para <b>${trip.destino}</b>, com embarque em ${dayText(trip.embarque)}, incluindo transporte, hospedagem e monitoria.</p>`,
    ),
    clause(
      2,
      '2. Pagamento',
      '<p>A vaga fica garantida com a confirmação do primeiro pagamento. Todas as parcelas em boleto devem estar quitadas antes do embarque.</p>',
    ),
    clause(
      4,
      '4. Plano Garantia Cancelamento',
      `<p>Com o plano, o passageiro pode desistir da viagem <b>por qualquer motivo até ${GUARANTEE_DAYS} dias antes do embarque</b>, sem multa.</p><ul><li>O plano só pode ser contratado junto com a viagem.</li><li>Os valores pagos são devolvidos em até 30 dias.</li><li>O valor do próprio plano não é reembolsável.</li></ul>`,
      1,
    ),
  ].filter(({ pgc }) => withGuarantee || !pgc);
}

export function termsOf(trip: Trip, { nome, sobrenome }: Passenger): string {
  return `<h1>Termo de responsabilidade</h1><p>Autorizo <b>${nome} ${sobrenome}</b> a participar da viagem para ${trip.destino}, com embarque em ${dayText(trip.embarque)}, e declaro que conheço as regras de convivência:</p><ul><li>respeitar os horários e as orientações dos monitores;</li><li>usar a pulseira de identificação durante toda a viagem;</li><li>não consumir bebida alcoólica.</li></ul>`;
}
