import { OrderStatus, UserSteps } from '../../core/ids';
import { isPassenger, isResponsible, isTeacher } from '../../core/session/profiles';
import { SessionUser } from '../../core/session/session-records';
import { Tone } from '../../shared/components/tone';
import { EcommerceProduct, EcommerceProposal } from './product-records';

type Buyer = Pick<SessionUser, 'tipo' | 'etapaId' | 'paxId'> | null;

/** What keeps the trip from being bought, if anything. A teacher has nobody to wait for. */
export function purchaseBlock(user: Buyer, proposal: EcommerceProposal): 'waiting' | 'ordered' | undefined {
  const waits = user?.etapaId === UserSteps.STEP_3_PAX || user?.etapaId === UserSteps.STEP_4_PAX;
  if (waits && !isTeacher(user)) return 'waiting';
  if (isOrdered(proposal)) return 'ordered';
  // Another trip of his is paid; this one is his responsible's to buy as well.
  return isPassenger(user) && user?.etapaId === UserSteps.STEP_5_PAX ? 'waiting' : undefined;
}

export function isOrdered({ pedidoApp }: Pick<EcommerceProposal, 'pedidoApp'>): boolean {
  return !!pedidoApp?.status && pedidoApp.status !== OrderStatus.CANCELED;
}

export type BuyerStep = 'passengerData' | 'ownData' | 'responsiblesData' | 'checkOwnData' | 'confirmGroup';

/** What "Eu quero" on the trip leads to; nothing for a passenger who has done his part. */
export function buyerStep(user: Buyer): BuyerStep | undefined {
  const { STEP_1_PAX, STEP_2_PAX, STEP_1_RESP, STEP_2_RESP } = UserSteps;
  const step = user?.etapaId;
  // A teacher's purchase needs him on file as its beneficiary and as its payer; the step follows once he is both.
  if (user && isTeacher(user)) return user.paxId && step !== STEP_1_PAX ? 'confirmGroup' : 'passengerData';
  if (step === STEP_1_RESP || step === STEP_2_RESP || step === STEP_2_PAX) {
    return isResponsible(user) ? 'ownData' : 'responsiblesData';
  }
  if (step === STEP_1_PAX) return 'passengerData';
  return isResponsible(user) ? 'checkOwnData' : undefined;
}

const STATUS_WORDS: Readonly<Record<number, { word: string; tone: Tone }>> = {
  [OrderStatus.APROVED]: { word: 'concluído', tone: 'ok' },
  [OrderStatus.PENDING]: { word: 'pendente', tone: 'waiting' },
  [OrderStatus.HANDLING]: { word: 'em manuseio', tone: 'waiting' },
  [OrderStatus.CANCELED]: { word: 'cancelado', tone: 'bad' },
};

export function getStatusCompra(status: number | undefined): { word: string; tone: Tone } | undefined {
  return STATUS_WORDS[Number(status)];
}

export const isKit = ({ codigoCategoria }: EcommerceProduct): boolean => codigoCategoria === 'KITP3';

export function isPriced({ valorUnitario, planoPagamentoRegiaoA }: EcommerceProduct): boolean {
  return !!(valorUnitario || planoPagamentoRegiaoA);
}
