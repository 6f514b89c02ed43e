/*
 * Serves fixed lists for address and school forms: states, cities, streets by postal code,
 * schools, agencies and kinships. Most routes filter a list by one query value, and a value that
 * matches nothing gives an empty array rather than an error. The lists hang together by ids: a
 * city's `codigoMunicipio` leads to its schools and its `id` to its agencies.
 */
import type { Feature } from '../../feature.ts';
import type { Services } from '../../http/service.ts';
import { DIGITS } from '../../http/shapes.ts';

/** States, cities, streets, schools and agencies. */
export const places: Feature = { routes };

/**
 * The handlers read the lists only when a request comes in, which is why the constants can stand
 * further down.
 */
function routes({ Quendo, Vasku }: Services): void {
  Quendo.get('/maps/estados', { auth: 'service' }, () => STATES);

  Quendo.get('/maps/cidades', { auth: 'service', query: { estado: /^[A-Z]{2}$/ } }, (call) =>
    CITIES.filter(({ estado }) => estado === call.text('estado')),
  );

  Quendo.get('/maps/cep', { auth: 'none', query: { termo: /^\d{8}$/ } }, (call) =>
    STREETS.filter(({ cep }) => cep === call.text('termo')),
  );

  // Compares numbers: the query arrives as digits, and `call.number` makes it comparable with the
  // list's code.
  Quendo.get('/colegios', { auth: 'user', query: { codigoMunicipio: DIGITS } }, (call) =>
    SCHOOLS.filter(({ codigoMunicipio }) => codigoMunicipio === call.number('codigoMunicipio')),
  );

  Vasku.get('/agencias/agenciasFiliais', { auth: 'service', query: { cidadeId: DIGITS } }, (call) =>
    AGENCIES.filter(({ cidadeId }) => cidadeId === call.number('cidadeId')),
  );

  Vasku.get('/pax/grauParentesco', { auth: 'service', query: { exibirApp: /^1$/ } }, () => KINSHIPS);
}

// Not sorted, as from the real services: the app does it.
const STATES = [
  { id: 26, estado: 'SP' },
  { id: 13, estado: 'MG' },
  { id: 19, estado: 'RJ' },
  { id: 18, estado: 'PR' },
];

/**
 * Both numbers of a city are referred to elsewhere. São Paulo is found by 3550308 in `SCHOOLS` but
 * by 1 in `AGENCIES`, so a new city needs both.
 */
const CITIES = [
  { id: 1, estado: 'SP', nome: 'São Paulo', codigoMunicipio: 3550308 },
  { id: 2, estado: 'SP', nome: 'Campinas', codigoMunicipio: 3509502 },
  { id: 3, estado: 'SP', nome: 'Santos', codigoMunicipio: 3548500 },
  { id: 4, estado: 'MG', nome: 'Belo Horizonte', codigoMunicipio: 3106200 },
  { id: 5, estado: 'RJ', nome: 'Rio de Janeiro', codigoMunicipio: 3304557 },
  { id: 6, estado: 'RJ', nome: 'Niterói', codigoMunicipio: 3303302 },
  { id: 7, estado: 'PR', nome: 'Curitiba', codigoMunicipio: 4106902 },
];

/**
 * The codes are strings of eight digits, as the query pattern demands; numbers would lose a
 * leading zero, as in `01310100`.
 */
const STREETS = [
  street('01310100', 'Avenida', 'Paulista', 'Bela Vista', 'SP', 'São Paulo'),
  street('13010041', 'Rua', 'Barão de Jaguara', 'Centro', 'SP', 'Campinas'),
  street('30130010', 'Avenida', 'Afonso Pena', 'Centro', 'MG', 'Belo Horizonte'),
  // One code for the whole town.
  street('13390000', '', '', '', 'SP', 'Rio das Pedras'),
];

const SCHOOLS = [
  { id: 11, codigoMunicipio: 3550308, codigoColegio: 7001, apelido: 'Colégio Monte Verde' },
  { id: 12, codigoMunicipio: 3550308, codigoColegio: 7002, apelido: 'Escola Horizonte' },
  { id: 13, codigoMunicipio: 3509502, codigoColegio: 7003, apelido: 'Colégio Jequitibá' },
];

const AGENCIES = [
  {
    cidadeId: 1,
    nome: 'Tavrin Paulista',
    rua: 'Avenida Paulista',
    numero: '1000',
    complemento: 'Loja 2',
    bairro: 'Bela Vista',
    cidade: 'São Paulo',
    estado: 'SP',
    fone: '(11) 4000-1234',
    horario: 'Segunda a sexta, das 9h às 18h<br>Sábado, das 9h às 13h',
  },
];

/**
 * Ids follow the position, from 1 for `PAI` to 6 for `TIA`. A new entry in the middle would
 * renumber those behind it, except `OUTRO`, which stays 35.
 */
const KINSHIPS = ['PAI', 'MÃE', 'avó', 'avô', 'TIO', 'TIA', 'OUTRO'].map((parentesco, index) => ({
  // The app knows this one by its number.
  id: parentesco === 'OUTRO' ? 35 : index + 1,
  parentesco,
}));

/**
 * A function declaration is hoisted, so `STREETS` can call it above this line while the module
 * loads.
 */
function street(cep: string, tipo: string, logradouro: string, bairro: string, uf: string, municipio: string) {
  return { cep, tipoLogradouro: tipo, logradouro, bairro, uf, municipio };
}
