import { ExtraGroup, PartyItem } from '../../../core/party-pack/party-pack-records';
import { Destination, PartyStepParams, destinationOf, extrasOf } from '../purchase-draft';

const { FOTOS, ILIMITADO, PASSEIOS, UNITARIO } = ExtraGroup;

/** Unlimited access holds the single attractions, so it is one or the other. */
const RIVALS: Partial<Record<ExtraGroup, ExtraGroup>> = { [ILIMITADO]: UNITARIO, [UNITARIO]: ILIMITADO };

/** What the app has hidden by itself, and so may show again. */
const hidden = new WeakSet<PartyItem>();

/**
 * Ticks, locks and hides the extras as a step opens. The marks stay on the offer's records, for all steps of a purchase;
 * the first one begins anew.
 */
export function markOnEntry(draft: PartyStepParams): void {
  const { baladas, step, individual } = draft;
  const extras = extrasOf(baladas);
  const firstStep =
    step.includes(FOTOS) || (step.includes(PASSEIOS) && destinationOf(baladas) === Destination.TOURS_ONLY);
  const ownsUnlimited = extras.some(({ grupo, comprada }) => grupo === ILIMITADO && comprada);

  for (const extra of extras) {
    const inUnlimited = ownsUnlimited && extra.grupo === UNITARIO;
    if (firstStep) {
      Object.assign(extra, { checked: false, disabled: false });
      show(extra);
    }
    if (inUnlimited) hide(extra);
    if (!individual && extra.cortesiaFreepass) Object.assign(extra, { checked: true, disabled: true });
    if (!needsFreePass(extra, draft)) continue;
    if (!individual) extra.hide = false;
    else if (!draft.isfreePasssCompraAprovada) {
      Object.assign(extra, { checked: false, disabled: true });
      hide(extra);
    } else if (extra.disabled) {
      // An earlier step could not learn of the free pass.
      extra.disabled = false;
      if (!inUnlimited) show(extra);
    }
  }
  for (const extra of extras) if (extra.checked) untickRivals(extra, extras);
}

export function tick(extra: PartyItem, checked: boolean, extras: readonly PartyItem[]): void {
  extra.checked = checked;
  untickRivals(extra, extras);
}

function hide(extra: PartyItem): void {
  if (!extra.hide) hidden.add(extra);
  extra.hide = true;
}

function show(extra: PartyItem): void {
  if (hidden.delete(extra)) extra.hide = false;
}

/** A gift, which is locked, takes no part in this: it costs nothing, and could not be ticked again. */
function untickRivals({ grupo, disabled }: PartyItem, extras: readonly PartyItem[]): void {
  const rival = !disabled && grupo && RIVALS[grupo];
  for (const extra of extras) if (rival && extra.grupo === rival && !extra.disabled) extra.checked = false;
}

/** On sale only for those who have a free pass. */
export function needsFreePass({ categoria }: PartyItem, { ingressoOnlyFreepass }: PartyStepParams): boolean {
  return !!ingressoOnlyFreepass?.includes(Number(categoria));
}
