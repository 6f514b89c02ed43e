import { responsiblesOf } from './places.ts';
import type { Responsible, State } from './state.ts';
import { add, nextId } from './table.ts';

export type RespFields = Partial<Omit<Responsible, 'id' | 'paxIds'>>;

const BLANK = { nome: '', sobrenome: '', sexo: 0, cpf: '', rg: '', nascimentoData: '', respTel: '', respEmail: '' };

/** A responsible of nobody yet. */
export function newResponsible(state: State, fields: RespFields): Responsible {
  return add(state.responsibles, { ...BLANK, parentescoId: 0, ...fields, id: nextId(state.responsibles), paxIds: [] });
}

/** Writes a passenger's responsible: the one whom the CPF or the phone names, else the first on file, else a new one. */
export function saveResponsible(state: State, paxId: number, fields: RespFields): Responsible {
  const named = ({ cpf, respTel }: Responsible): boolean => cpf === fields.cpf || respTel === fields.respTel;
  const onFile = responsiblesOf(state, paxId);
  const person =
    onFile.find(named) ?? onFile[0] ?? Object.values(state.responsibles).find(named) ?? newResponsible(state, {});
  // The forms have one field for the whole name.
  if (fields.nome && fields.nome !== person.nome) person.sobrenome = '';
  if (!person.paxIds.includes(paxId)) person.paxIds.push(paxId);
  return Object.assign(person, fields);
}
