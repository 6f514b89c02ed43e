import { Injectable, inject } from '@angular/core';
import { Utils } from '../text/utils';
import { CityRecord, PlacesRoutes, StateRecord } from './places-routes';

/** Two names are crossed: `neighborhood` holds the street with its type, `street` the district. */
export interface ZipCodeAddress {
  status: 1;
  neighborhood: string;
  street: string;
  state: string;
  city: string;
  zipCode: string;
}

/**
 * The street, or the district, once a postal code was found. Small towns have one code for all, which brings neither: what
 * was typed or is on file stays, but for what stood there with another code, `before`.
 */
export function foundOver(current: string | undefined, found: string, before?: string): string {
  return found || (current === before ? '' : (current ?? ''));
}

/** Places in the order and form in which people choose them. */
@Injectable({ providedIn: 'root' })
export class PlacesService {
  private readonly routes = inject(PlacesRoutes);

  /** The address of a postal code; `status` 0 when there is none. */
  async getZipCode(zipCode: string): Promise<ZipCodeAddress | { status: 0 }> {
    const streets = await this.routes.getStreets(Utils.clearText(zipCode));
    const found = streets?.[0];
    if (!found) return { status: 0 };
    return {
      status: 1,
      neighborhood: [found.tipoLogradouro, found.logradouro].filter(Boolean).join(' '),
      street: found.bairro ?? '',
      state: found.uf,
      city: found.municipio,
      zipCode: Utils.formatZipCode(found.cep),
    };
  }

  async getStates(): Promise<StateRecord[]> {
    return sortedBy(await this.routes.getStates(), ({ estado }) => estado);
  }

  async getCities(estado: string): Promise<CityRecord[]> {
    return sortedBy(await this.routes.getCities(estado), ({ nome }) => nome);
  }
}

/** As a Brazilian reads a list: letters with an accent stand beside those without. */
function sortedBy<T>(records: readonly T[], text: (record: T) => string): T[] {
  const { compare } = new Intl.Collator('pt-BR');
  return [...records].sort((one, other) => compare(text(one), text(other)));
}
