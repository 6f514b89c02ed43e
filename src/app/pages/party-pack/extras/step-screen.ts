import { Reais, sumReais } from '../../../core/money/money';
import { ExtraGroup, PartyItem } from '../../../core/party-pack/party-pack-records';
import { priceListOf, totalOf, totalWithoutCourtesies } from '../prices';
import { PartyStepParams, chosenOf, extrasOf, partiesOf } from '../purchase-draft';

interface GroupLook {
  heading: string;
  icon: string;
  /** Title of an extra's explanation. */
  explained?: string;
  /** In place of the cards when the pack has none of the group. */
  empty?: string;
}

/** In the order in which their cards stand. */
const GROUPS: Partial<Record<ExtraGroup, GroupLook>> = {
  F: { heading: 'Fotos', icon: 'camera' },
  C: {
    heading: 'Acesso VIP',
    icon: 'medal',
    explained: 'Acesso VIP',
    empty: 'Acesso VIP disponível apenas para pacote Freepass',
  },
  I: { heading: 'Atrações', icon: 'festas', explained: 'Acesso ilimitado' },
  U: { heading: 'Atrações', icon: 'festas', explained: 'Pêndulo, roda-gigante e tirolesa.' },
  P: { heading: 'Passeios', icon: 'coconut', empty: 'Não há passeios disponíveis para a sua viagem' },
  L: {
    heading: 'Loja da Tavrin',
    icon: 'tshirt',
    empty: 'Não há produtos da Loja da Tavrin disponíveis para a sua viagem',
  },
  T: { heading: 'Frete', icon: 'giftBox' },
  R: { heading: 'Transfer', icon: 'van', explained: 'Transfer' },
  E: { heading: 'Entrega', icon: 'shoppingBag', explained: 'Entrega' },
};

/** What a step shows with the marks as they are now. */
export interface StepScreen {
  look?: GroupLook;
  deliveryNote?: string;
  cards: { extra: PartyItem; checked: boolean }[];
  empty?: string;
  /** The cart: the parties in one line, then each extra. */
  lines: string[];
  total: Reais;
}

export function stepScreen(draft: PartyStepParams): StepScreen {
  const extras = extrasOf(draft.baladas);
  const groups = (Object.keys(GROUPS) as ExtraGroup[]).filter((group) => draft.step.includes(group));
  const ofStep = groups.flatMap((group) => extras.filter(({ grupo }) => grupo === group));
  const shown = ofStep.filter(({ hide }) => !hide);
  const look = groups[0] && GROUPS[groups[0]];
  // Hidden VIP access is what its sentence is about; hidden tours and products do exist.
  const offered = groups.includes(ExtraGroup.CAMAROTE) ? shown : ofStep;
  return {
    look,
    deliveryNote: ofStep.find(({ grupo }) => grupo === ExtraGroup.ENTREGA)?.saibaMais,
    cards: shown.map((extra) => ({ extra, checked: Boolean(extra.checked) })),
    empty: offered.length ? undefined : look?.empty,
    ...cart(draft),
  };
}

export function explanationTitle({ grupo, passeioBaladaComercial }: PartyItem): string | undefined {
  return grupo === ExtraGroup.PASSEIOS ? passeioBaladaComercial : grupo && GROUPS[grupo]?.explained;
}

function cart(draft: PartyStepParams): Pick<StepScreen, 'lines' | 'total'> {
  const { baladas, individual, isNotPorto } = draft;
  const parties = partiesOf(baladas).filter((party) => draft.partyPack.parties.includes(party));
  const extras = chosenOf(extrasOf(baladas));
  const partiesLine = individual ? !isNotPorto && `BALADAS (${parties.length})` : 'FREE PASS';
  return {
    lines: [partiesLine, ...extras.map((extra) => extra.passeioBaladaComercial)].flatMap((line) => line || []),
    total: sumReais([
      individual ? totalOf(parties, 'individual') : draft.freepassValueOriginal,
      totalWithoutCourtesies(extras, priceListOf(individual)),
    ]),
  };
}
