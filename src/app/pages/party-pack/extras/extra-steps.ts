import { sumReais } from '../../../core/money/money';
import { ExtraGroup } from '../../../core/party-pack/party-pack-records';
import { totalOf } from '../prices';
import { Destination, Onward, PartyStepParams, chosenOf, destinationOf, extrasOf, partiesOf } from '../purchase-draft';

const { CAMAROTE, ENTREGA, FOTOS, FRETE, ILIMITADO, LOJA_TAVRIN, PASSEIOS, TRANSFER, UNITARIO } = ExtraGroup;

/** Works from what the step was opened with and leaves that as it is: coming back and going on counts nothing twice. */
export function afterStep(entry: PartyStepParams): Onward {
  const { baladas, partyPack, step } = entry;
  const extras = extrasOf(baladas);
  const chosen = chosenOf(extras);
  const atGate = step.includes(gateGroup(entry));
  if (atGate && !partyPack.parties.length && !chosen.length) {
    return { to: 'alert', message: 'Você não selecionou nenhum ingresso!' };
  }

  // The parties are chosen by now. An extra of an earlier step may have been given up since.
  const parties = [...new Set([...partyPack.parties, ...chosen])].filter(
    (item) => !extras.includes(item) || chosen.includes(item),
  );
  const draft = { ...entry, partyPack: { ...partyPack, parties } };
  if (!entry.individual) draft.freepassValue = sumReais([entry.freepassValueOriginal, totalOf(chosen, 'freepass')]);

  const next = nextStep(entry);
  if (next) return { to: 'extras', draft: { ...draft, step: next } };

  const mayBeEmpty = atGate
    ? destinationOf(baladas) === Destination.TOURS_ONLY && partyPack.freepass
    : ![TRANSFER, ENTREGA, PASSEIOS].some((group) => step.includes(group));
  if (parties.length || mayBeEmpty) return { to: 'summary', draft };
  return { to: 'alert', message: 'Você não selecionou nenhum produto!' };
}

/** None after the last one. */
function nextStep(entry: PartyStepParams): ExtraGroup[] | undefined {
  const { step, isNonoAno } = entry;
  const at = (group: ExtraGroup): boolean => step.includes(group);
  if (at(FOTOS)) return [isNonoAno ? LOJA_TAVRIN : CAMAROTE];
  if (at(LOJA_TAVRIN) && isNonoAno) return [FRETE];
  if (at(CAMAROTE)) return offersAttractions(entry) ? [ILIMITADO, UNITARIO] : [PASSEIOS];
  if (at(PASSEIOS) && destinationOf(entry.baladas) === Destination.WITH_STORE) return [LOJA_TAVRIN];
  if (at(ILIMITADO) || at(UNITARIO)) return [PASSEIOS];
  if (at(LOJA_TAVRIN) && sells(entry, TRANSFER)) return [TRANSFER];
  if ((at(LOJA_TAVRIN) || at(TRANSFER)) && sells(entry, ENTREGA)) return [ENTREGA];
  return undefined;
}

/** The step that nobody passes with empty hands. */
function gateGroup(entry: PartyStepParams): ExtraGroup {
  if (destinationOf(entry.baladas) === Destination.TOURS_ONLY) return PASSEIOS;
  return sells(entry, TRANSFER) ? TRANSFER : LOJA_TAVRIN;
}

/** The attractions stand at a party, so that party has to be chosen or bought. */
function offersAttractions(entry: PartyStepParams): boolean {
  const held = [...entry.partyPack.parties, ...partiesOf(entry.baladas).filter(({ comprada }) => comprada)];
  const linked = held.some(({ atracoesVinculadas }) => atracoesVinculadas === 'S');
  return linked && (sells(entry, ILIMITADO) || sells(entry, UNITARIO));
}

function sells({ baladas }: PartyStepParams, group: ExtraGroup): boolean {
  return extrasOf(baladas).some(({ grupo }) => grupo === group);
}
