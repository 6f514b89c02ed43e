import { PASSWORD, accounts, newcomer } from './accounts.ts';
import type { Notification, Passenger, Place, Responsible, State, Trip, User } from './world.ts';

/** Trips are dated from today, so that the days to travel stay believable whenever the backend starts. */
export function seed(): State {
  return {
    version: { bloqueio: false, atualizacao: false, mensagem: '', dtNascimento: true },
    paused: {},
    users: byId(users()),
    passengers: byId(passengers()),
    responsibles: byId(responsibles()),
    trips: byId(trips()),
    places: byId(places()),
    notifications: byId(notifications()),
    teacherRequests: byId([
      {
        id: 1,
        idUsuarioApp: accounts.teacher.id,
        idProposta: PORTO,
        nome: 'Renata Lopes',
        documento: CPFS[10]!,
        dataCriacao: `${day(-40)}T14:05:00.000Z`,
        status: 'A' as const,
        dataAtualizacao: `${day(-38)}T09:30:00.000Z`,
      },
    ]),
    surveyAnswers: {},
  };
}

const PORTO = 901;
const PORTO_SOON = 902;
const GRAMADO = 903;

function trips(): Trip[] {
  const porto = { destinoId: 1, destino: 'Porto Seguro', preposicao: 'em', colegio: 'Colégio Monte Verde' };
  return [
    { ...porto, id: PORTO, turma: '3º B', embarque: day(163) },
    { ...porto, id: PORTO_SOON, turma: '3º A', embarque: day(18) },
    {
      id: GRAMADO,
      destinoId: 2,
      destino: 'Gramado',
      preposicao: 'em',
      colegio: 'Colégio Monte Verde',
      turma: '9º C',
      embarque: day(74),
    },
  ];
}

function users(): User[] {
  return Object.values(accounts).map(({ id, tipo, nome, sobrenome, celular }) => ({
    id,
    tipo,
    nome,
    sobrenome,
    celular,
    senha: PASSWORD,
    email: email(nome, sobrenome),
    etapaId: tipo === 1 ? 6 : 1,
    receberPush: true,
    confirmado: id !== accounts.unconfirmed.id,
    ...(tipo === 1 ? { respId: respId(id) } : { paxId: paxId(id) }),
    ...(id === accounts.newPassword.id && { cadastrarSenha: true }),
  }));
}

function passengers(): Passenger[] {
  const women = new Set(['Beatriz', 'Camila', 'Larissa', 'Isabela', 'Renata', 'Sofia']);
  return [
    ...Object.values(accounts)
      .filter(({ tipo }) => tipo !== 1)
      .map(({ id, tipo, nome, sobrenome, celular }) => ({
        id: paxId(id),
        nome,
        sobrenome,
        sexo: women.has(nome) ? 2 : 1,
        nascimentoData: tipo === 3 ? '1984-08-21' : `2009-${String((id % 12) + 1).padStart(2, '0')}-10`,
        rg: `3456780${id}`.slice(-9),
        cpf: CPFS[id - 101]!,
        celular,
        email: email(nome, sobrenome),
      })),
    {
      id: newcomer.paxId,
      nome: newcomer.nome,
      sobrenome: newcomer.sobrenome,
      sexo: 2,
      nascimentoData: newcomer.nascimentoData,
      rg: newcomer.rg,
      cpf: CPFS[15]!,
      email: newcomer.email,
    },
  ];
}

function responsibles(): Responsible[] {
  const { family, newPassword, daughter, son, helenasSon } = accounts;
  return [
    { of: family, sexo: 1, parentescoId: 1, paxIds: [paxId(daughter.id), paxId(son.id)] },
    { of: newPassword, sexo: 2, parentescoId: 2, paxIds: [paxId(helenasSon.id)] },
  ].map(({ of: { id, nome, sobrenome, celular }, ...rest }) => ({
    id: respId(id),
    nome,
    sobrenome,
    cpf: CPFS[id - 101]!,
    rg: `2345670${id}`.slice(-9),
    nascimentoData: '1979-05-02',
    respTel: celular,
    respEmail: email(nome, sobrenome),
    ...rest,
  }));
}

function places(): Place[] {
  const codigoPix = '00020126390014br.gov.bcb.pix0117tavrin-demo-0000152040000530398654071890.005802BR6304A1B2';
  const paid = { passo: 5, statusProposta: 'APROVADA', statusPedido: 859 };
  const ready = { ...paid, fichaPreenchida: true, documentosEnviados: true };
  const reuniao = {
    agendaId: 31,
    codigoQr: '4108031',
    atualizar: true,
    dia: day(12),
    hora: '19h30',
    local: 'Auditório do Colégio Monte Verde',
  };
  const rows: (Partial<Place> & { of: { id: number } })[] = [
    { of: accounts.step1 },
    { of: accounts.step2, passo: 2 },
    { of: accounts.step3, passo: 3 },
    { of: accounts.step4, passo: 4, statusPedido: 858, codigoPix },
    { of: accounts.step5, ...paid, viagemId: PORTO_SOON, lider: true, reuniao },
    { of: accounts.waiting, listaEspera: true, statusProposta: 'LISTA' },
    { of: accounts.frozen, ...paid, congelado: true },
    { of: accounts.twoTrips, ...ready },
    { of: accounts.twoTrips, viagemId: GRAMADO, localizador: 'TVR4109' },
    { of: accounts.teacher },
    { of: accounts.unconfirmed },
    { of: accounts.daughter, passo: 3 },
    { of: accounts.son, ...paid, congelado: true },
    { of: accounts.helenasSon, ...ready },
  ];
  return rows.map(({ of, ...rest }, index) => ({
    id: 8001 + index,
    paxId: paxId(of.id),
    viagemId: PORTO,
    checkinId: 6001 + index,
    passo: 1,
    statusProposta: 'ABERTA',
    ...rest,
  }));
}

function notifications(): Notification[] {
  const { step1, step5, family } = accounts;
  return [
    {
      id: 1,
      usuarioId: step1.id,
      mensagem: 'A proposta da viagem do 3º B para Porto Seguro chegou.',
      data: day(-2),
      acao: 'TripOfferPage',
      acaoParametros: { viagemId: PORTO },
    },
    {
      id: 2,
      usuarioId: step1.id,
      mensagem: 'A reunião com as famílias será na quinta-feira, às 19h30.',
      data: day(-9),
    },
    {
      id: 3,
      usuarioId: step5.id,
      mensagem: 'Falta a ficha médica: preencha até 10 dias antes da viagem.',
      data: day(-1),
      acao: 'MedicalRecordIntroPage',
      acaoParametros: { viagemId: PORTO_SOON },
    },
    {
      id: 4,
      usuarioId: family.id,
      mensagem: 'Veja como ajudar o seu filho a fazer a mala.',
      data: day(-4),
      acao: 'ConteudoPage',
      acaoParametros: { url: 'https://tavrin.example/mala' },
    },
  ];
}

/** Numbers with right check digits that belong to nobody here. */
const CPFS = [
  '31020111798',
  '31020223405',
  '31020335122',
  '31020446897',
  '31020558504',
  '31020670266',
  '31020781920',
  '31020893648',
  '31021005380',
  '31021117005',
  '31021228761',
  '31021340413',
  '31021452130',
  '31021563803',
  '31021675512',
  '31021787230',
];

function paxId(userId: number): number {
  return userId + 400;
}

function respId(userId: number): number {
  return userId + 600;
}

function email(nome: string, sobrenome: string): string {
  const plain = `${nome}.${sobrenome}`.normalize('NFD').replace(/[^\w.]/g, '');
  return `${plain.toLowerCase()}@exemplo.com.br`;
}

/** The calendar day so many days from today. */
function day(offset: number): string {
  const date = new Date();
  date.setDate(date.getDate() + offset);
  return date.toLocaleDateString('sv-SE');
}

function byId<T extends { id: number }>(records: T[]): Record<string, T> {
  return Object.fromEntries(records.map((record) => [record.id, record]));
}
