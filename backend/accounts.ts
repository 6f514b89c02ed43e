import { type Account, STUDENTS_BORN, parent, student, teacher } from './world/people.ts';

export { type Account, PASSWORD } from './world/people.ts';

/** The people whom the tests of every feature know. A feature keeps further ones in its own folder. */
export const accounts = {
  step1: student(1, 'M', 'Lucas', 'Almeida', 'passenger, step 1: has a proposal, not registered yet'),
  step2: student(2, 'F', 'Beatriz', 'Costa', 'passenger, step 2: the responsible is missing'),
  step3: student(3, 'M', 'Rafael', 'Nunes', 'passenger, step 3: the responsible has to buy'),
  step4: student(4, 'F', 'Camila', 'Duarte', 'passenger, step 4: ordered, the PIX is open'),
  step5: student(5, 'M', 'Pedro Henrique', 'Rocha', 'passenger who counts the days; papers missing, a meeting ahead'),
  waiting: student(6, 'F', 'Larissa', 'Moura', 'passenger on the waiting list'),
  frozen: student(7, 'M', 'Gustavo', 'Pires', 'passenger with overdue payments (frozen)'),
  twoTrips: student(8, 'F', 'Isabela', 'Martins', 'passenger with two trips'),
  family: parent(9, 'M', 'Marcos', 'Ferreira', 'responsible for two passengers'),
  newPassword: parent(10, 'F', 'Helena', 'Barros', 'responsible who must create a password'),
  teacher: teacher(11, 'F', 'Renata', 'Lopes', 'teacher'),
  unconfirmed: student(12, 'M', 'João Victor', 'Sales', 'passenger whose phone is not confirmed yet'),
  daughter: student(13, 'F', 'Sofia', 'Ferreira', 'passenger, daughter of Marcos'),
  son: student(14, 'M', 'Theo', 'Ferreira', 'passenger, son of Marcos, payments overdue'),
  helenasSon: student(15, 'M', 'Davi', 'Barros', 'passenger, son of Helena'),
} satisfies Record<string, Account>;

/** Known to the operator, without an account yet: what the sign-up's search finds. */
export const newcomer = {
  paxId: 520,
  nome: 'Mariana',
  sobrenome: 'Teles',
  rg: '345678901',
  nascimentoData: `${STUDENTS_BORN}-03-14`,
  celular: '11900000099',
  email: 'mariana.teles@exemplo.com.br',
};
