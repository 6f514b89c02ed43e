import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';

/** `estado` is the state's code, such as "SP". */
export interface StateRecord {
  id: number;
  estado: string;
}

export interface CityRecord {
  id: number;
  nome: string;
  codigoMunicipio: number;
}

export interface SchoolRecord {
  id: number;
  codigoColegio: number;
  apelido: string;
}

export interface AgencyRecord {
  nome: string;
  rua: string;
  numero: string | number;
  complemento?: string;
  bairro: string;
  cidade: string;
  estado: string;
  fone: string;
  /** Opening hours, with markup. */
  horario: string;
}

export interface StreetRecord {
  tipoLogradouro?: string;
  logradouro?: string;
  bairro?: string;
  uf: string;
  municipio: string;
  cep: string;
}

/** States, cities and what is found in them. */
@Injectable({ providedIn: 'root' })
export class PlacesRoutes {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /** The streets of a postal code, given by its digits. They can be typed as well, so nobody waits for them long. */
  getStreets(termo: string): Promise<StreetRecord[] | null> {
    return this.http.get(`${environment.Quendo}/maps/cep`, { params: { termo }, timeout: 10_000 });
  }

  getStates(): Promise<StateRecord[]> {
    return listOf(this.http.get(`${environment.Quendo}/maps/estados`, { headers: this.headerRoute.header() }));
  }

  getCities(estado: string): Promise<CityRecord[]> {
    const options = { headers: this.headerRoute.header(), params: { estado } };
    return listOf(this.http.get(`${environment.Quendo}/maps/cidades`, options));
  }

  /** The operator's agencies in a city. */
  getAgencies(cidadeId: number): Promise<AgencyRecord[]> {
    const options = { headers: this.headerRoute.header(), params: { cidadeId } };
    return listOf(this.http.get(`${environment.Vasku}/agencias/agenciasFiliais`, options));
  }

  async getSchool(codigoMunicipio: number): Promise<SchoolRecord[]> {
    const options = { headers: this.headerRoute.headerUserApp(), params: { codigoMunicipio } };
    return listOf(this.http.get(`${environment.Quendo}/colegios`, options));
  }
}
