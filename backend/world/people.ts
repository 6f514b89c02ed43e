import { type Day, day } from './days.ts';
import { PASSENGER, RESPONSIBLE, TEACHER } from './state.ts';

/** Of every demo account. */
export const PASSWORD = 'tavrin1';

/** Students are under age, whenever the backend starts. */
export const STUDENTS_BORN = Number(day().slice(0, 4)) - 17;

/** A demo person. All follows from one number, and each kind of id differs, so that a mix-up shows. */
export interface Account {
  id: number;
  tipo: typeof PASSENGER | typeof RESPONSIBLE | typeof TEACHER;
  nome: string;
  sobrenome: string;
  /** 1 male, 2 female. */
  sexo: 1 | 2;
  celular: string;
  email: string;
  cpf: string;
  rg: string;
  nascimentoData: Day;
  /** The id that the person has as a passenger. */
  paxId: number;
  /** The id that the person has as a responsible. */
  respId: number;
  /** What there is to try with this account. */
  about: string;
}

export const student = person(PASSENGER, (id) => `${STUDENTS_BORN}-${String((id % 12) + 1).padStart(2, '0')}-10`);
export const parent = person(RESPONSIBLE, () => `${STUDENTS_BORN - 30}-05-02`);
export const teacher = person(TEACHER, () => `${STUDENTS_BORN - 25}-08-21`);

function person(tipo: Account['tipo'], born: (id: number) => Day) {
  return (number: number, sex: 'F' | 'M', nome: string, sobrenome: string, about: string): Account => {
    const id = 100 + number;
    const plain = `${nome}.${sobrenome}`.normalize('NFD').replace(/[^\w.]/g, '');
    return {
      id,
      tipo,
      nome,
      sobrenome,
      sexo: sex === 'F' ? 2 : 1,
      celular: `119${String(number).padStart(8, '0')}`,
      email: `${plain.toLowerCase()}@exemplo.com.br`,
      cpf: cpf(number),
      rg: String(456_780_000 + id),
      nascimentoData: born(id),
      paxId: id + 400,
      respId: id + 600,
      about,
    };
  };
}

/** A CPF with right check digits; another for each number. */
export function cpf(number: number): string {
  return withCheckDigit(withCheckDigit(String(310_200_000 + 1117 * number)));
}

function withCheckDigit(digits: string): string {
  const sum = [...digits].reduce((total, digit, index) => total + Number(digit) * (digits.length + 1 - index), 0);
  return `${digits}${((sum * 10) % 11) % 10}`;
}
