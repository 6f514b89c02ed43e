import { UserSteps } from '../../../core/ids';
import { Centavos } from '../../../core/money/money';
import { RespDraft } from '../../../core/passenger/pax-records';
import { ProposalCheckout } from '../../../core/payment/payment-records';
import { isPassenger, isResponsible, isTeacher } from '../../../core/session/profiles';
import { SessionUser } from '../../../core/session/session-records';

/** `transporteTipoId` of a trip that leaves from an airport. */
export const BY_AIR = 1;

/** All without the boarding fee. */
export interface OfferPrices {
  /** The cash price before the discount, where there is one. */
  before?: Centavos;
  cash: Centavos;
  saysCash: boolean;
  installments?: { count: number; each: Centavos };
}

export function offerPrices(plots: ProposalCheckout | undefined): OfferPrices | undefined {
  if (!plots?.aVista) return undefined;
  const fee = plots.taxaEmbarque ?? 0;
  const discount = plots.desconto ?? 0;
  const cash = plots.aVista.valorTotal - fee;
  const count = discount ? plots.qtdParcelasBoleto : plots.qtdAgencia;
  return {
    before: discount ? cash + discount : undefined,
    cash,
    saysCash: !discount || fee !== 0,
    installments: count && plots.aPrazo ? { count, each: (plots.aPrazo.valorTotal - fee) / count } : undefined,
  };
}

/** The student's part is done: there is nothing for him to tap. */
export function waitsForResponsible({ tipo, etapaId }: Pick<SessionUser, 'tipo' | 'etapaId'>): boolean {
  return isPassenger({ tipo }) && (etapaId === UserSteps.STEP_3_PAX || etapaId === UserSteps.STEP_4_PAX);
}

export function isComplete({ respName, respNumberCel }: RespDraft): boolean {
  return respName !== '' && Boolean(respNumberCel);
}

export interface Buyer extends Pick<SessionUser, 'tipo' | 'etapaId'> {
  /** Acts for a passenger: a responsible, or a teacher for himself. */
  linked: boolean;
  /** The passenger's responsible is on file with name and phone. */
  complete: boolean;
  /** Its order was cancelled. */
  buysAgain: boolean;
  /** An order of this trip may stand. */
  ordered: boolean;
  upgrading: boolean;
}

export interface BuyStep {
  /** `ownData` and `kit` come after the group was confirmed. */
  to: 'register' | 'nameResponsible' | 'ownData' | 'kit' | 'payment' | 'orderPlaced' | 'wait' | 'nowhere';
  /** It is settled that the responsible pays, and nobody else. */
  responsiblePays?: true;
}

/** Where the buy button leads. */
export function buyStep(buyer: Buyer): BuyStep {
  const { tipo, etapaId, linked, complete, buysAgain, ordered, upgrading } = buyer;
  if (buysAgain && linked) return towardsPayment(buyer);
  if (!linked || (isTeacher({ tipo }) && etapaId === UserSteps.STEP_1_PAX)) {
    if (etapaId === UserSteps.STEP_1_PAX) return { to: 'register' };
    if (etapaId === UserSteps.STEP_2_PAX) return { to: 'nameResponsible' };
    // Students buy nothing themselves, whatever they have travelled on before.
    return { to: isPassenger({ tipo }) ? 'wait' : 'nowhere' };
  }
  // Whoever has ordered one trip is at step 9 for the next one as well.
  const isNext = etapaId === UserSteps.STEP_4_RESP && !ordered && !upgrading;
  switch (isNext ? UserSteps.STEP_3_RESP : etapaId) {
    case UserSteps.STEP_1_RESP:
    case UserSteps.STEP_2_RESP:
      return ownDataFirst(buyer);
    case UserSteps.STEP_3_RESP:
      return complete ? { ...towardsPayment(buyer), responsiblePays: true } : ownDataFirst(buyer);
    case UserSteps.STEP_4_RESP:
      return { to: upgrading ? 'payment' : 'orderPlaced' };
    default:
      return { to: 'nowhere' };
  }
}

function towardsPayment({ tipo, complete, upgrading }: Buyer): BuyStep {
  if (isResponsible({ tipo }) && !complete) return { to: 'ownData' };
  return { to: upgrading ? 'payment' : 'kit' };
}

/** A teacher gave his data when he registered. */
function ownDataFirst(buyer: Buyer): BuyStep {
  return isTeacher(buyer) ? towardsPayment(buyer) : { to: 'ownData' };
}

/** The player's own background stays black. An address that has a query keeps it. */
export function playerAddress(urlVideo: string | undefined): string | undefined {
  if (!urlVideo) return undefined;
  return urlVideo.replace(/^[^#]*/, (address) => `${address}${address.includes('?') ? '&' : '?'}transparent=0`);
}
