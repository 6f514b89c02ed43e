import type { KitAddress } from '../../../core/kit/kit-records';
import type { ZipCodeAddress } from '../../../core/places/places-service';

export interface TypedStreet {
  cep: string;
  logradouro: string;
  numero: string;
  complemento: string;
}

/** What the first step of an address change hands to the second. */
export interface PartialAddress extends Omit<TypedStreet, 'complemento'> {
  complemento?: string;
  bairro?: string;
  uf?: { estado: string };
  cidade?: { nome: string };
}

/** District, state and city come along only when they were found for the very postal code that is sent. */
export function partialAddress({ complemento, ...typed }: TypedStreet, found?: ZipCodeAddress): PartialAddress {
  return {
    ...typed,
    ...(complemento.trim() && { complemento }),
    ...(found?.zipCode === typed.cep && {
      bairro: found.street,
      uf: { estado: found.state },
      cidade: { nome: found.city },
    }),
  };
}

export function finishedAddress(
  partial: PartialAddress,
  { bairro, uf, cidade }: Required<Pick<PartialAddress, 'bairro' | 'uf' | 'cidade'>>,
): KitAddress {
  return { ...partial, bairro, uf: uf.estado, cidade: cidade.nome };
}
