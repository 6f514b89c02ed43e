import type { MenuResponse, MenuSessionKeys } from '../menu/menu-records';
import type { DeviceItens, Passenger, Proposal, RegisterDraft } from './session-records';

/**
 * Values that pages hand to each other by name. How long each lives is said in `belongings.ts`.
 * A feature types its own keys, in the file of their records:
 *
 *     declare module '../../core/session/session-keys' {
 *       interface SessionCustom {
 *         medicalInfos: MedicalInfos;
 *       }
 *     }
 */
export interface SessionCustom extends MenuSessionKeys {
  deviceItens: DeviceItens;
  platform: 'iOS' | 'Android' | 'Browser';
  plataforma: string;
  ipuser: string;
  requiredDate: boolean;

  passenger: Passenger;
  registerTemp: RegisterDraft;
  numberTemp: string;
  /** A responsible was already sent to choose the passenger. */
  appberto: boolean;
  /** A responsible has chosen the passenger. */
  selecaoPax: boolean;
  /** There was no other to choose. */
  onlyPax: boolean;

  /** The home's menu. */
  sessionMenu: MenuResponse;
  upgradeProposal: Proposal;
  /** A voucher was cancelled, and the payment begins again. */
  voucher: boolean;
  /** A kit is reserved as part of the purchase. */
  reservaBrinde: boolean;
  /** The medical record was opened from the home's shortcut, and hands in the documents too. */
  regiterFicha: boolean;
  /** The medical record was opened on the way to a purchase, which goes on at its end. */
  initProposal: boolean;
}
