/** The people who can sign in to a fresh world: printed at the start, and used by tests. All share one password. */
export const PASSWORD = 'tavrin1';

export interface Account {
  id: number;
  /** 0 passenger, 1 responsible, 3 teacher. */
  tipo: 0 | 1 | 3;
  nome: string;
  sobrenome: string;
  celular: string;
  about: string;
}

export const accounts = {
  step1: person(1, 0, 'Lucas', 'Almeida', 'passenger, step 1: has a proposal, not registered yet'),
  step2: person(2, 0, 'Beatriz', 'Costa', 'passenger, step 2: the responsible is missing'),
  step3: person(3, 0, 'Rafael', 'Nunes', 'passenger, step 3: the responsible has to buy'),
  step4: person(4, 0, 'Camila', 'Duarte', 'passenger, step 4: ordered, the PIX is open'),
  step5: person(5, 0, 'Pedro Henrique', 'Rocha', 'passenger who counts the days; papers missing, a meeting ahead'),
  waiting: person(6, 0, 'Larissa', 'Moura', 'passenger on the waiting list'),
  frozen: person(7, 0, 'Gustavo', 'Pires', 'passenger with overdue payments (frozen)'),
  twoTrips: person(8, 0, 'Isabela', 'Martins', 'passenger with two trips'),
  family: person(9, 1, 'Marcos', 'Ferreira', 'responsible for two passengers'),
  newPassword: person(10, 1, 'Helena', 'Barros', 'responsible who must create a password'),
  teacher: person(11, 3, 'Renata', 'Lopes', 'teacher'),
  unconfirmed: person(12, 0, 'João Victor', 'Sales', 'passenger whose phone is not confirmed yet'),
  daughter: person(13, 0, 'Sofia', 'Ferreira', 'passenger, daughter of Marcos'),
  son: person(14, 0, 'Theo', 'Ferreira', 'passenger, son of Marcos, payments overdue'),
  helenasSon: person(15, 0, 'Davi', 'Barros', 'passenger, son of Helena'),
} satisfies Record<string, Account>;

/** Known to the operator, without an account yet: what the sign-up's search finds. */
export const newcomer = {
  paxId: 520,
  nome: 'Mariana',
  sobrenome: 'Teles',
  rg: '345678901',
  nascimentoData: '2009-03-14',
  celular: '11900000099',
  email: 'mariana.teles@exemplo.com.br',
};

function person(number: number, tipo: Account['tipo'], nome: string, sobrenome: string, about: string): Account {
  return { id: 100 + number, tipo, nome, sobrenome, celular: `119000000${String(number).padStart(2, '0')}`, about };
}
