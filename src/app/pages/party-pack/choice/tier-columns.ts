/*
 * Works out from the server's lots which tier is on sale and heads the price columns with it and
 * the later ones.
 */
import { PartyPackTiers } from '../../../core/party-pack/party-pack-records';
import { PriceTier } from '../prices';

export interface TierColumn {
  tier: PriceTier;
  label: string;
  /** From when a later tier holds. */
  note?: string;
}

/** The tier on sale, then those still to come. */
export function tierColumns({ lotes = [] }: PartyPackTiers): TierColumn[] {
  // Finds a lot by its number, as the list may be in any order or null.
  const numbered = (number: number) => lotes?.find(({ lote }) => lote === number);
  const current = (label: string): TierColumn => ({ tier: 'current', label });
  const later = (tier: 2 | 3): TierColumn => ({ tier, label: `${tier}º LOTE`, note: numbered(tier)?.texto2 });
  if (numbered(1)?.ativo === 1) {
    return lotes.length === 1 ? [current('LOTE ÚNICO')] : [current('1º LOTE'), later(2), later(3)];
  }
  // Lot 3 is also the answer where no lot is active or the list is empty.
  return numbered(2)?.ativo === 1 ? [current('2º LOTE'), later(3)] : [current('3º LOTE')];
}
