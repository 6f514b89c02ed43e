/*
 * Describes the basic demo world: three trips, families at each stage of a booking, and some
 * notifications. The trips and families are declared as data, and seed then adjusts single users
 * and files the notifications. Departures and message dates are counted from today, so the world
 * does not age.
 */
import type { Feature } from '../../feature.ts';
import { accounts } from '../../accounts.ts';
import { pdfPath } from '../../files/paths.ts';
import { day } from '../../world/days.ts';
import { family } from '../../world/families.ts';
import type { Notification } from '../../world/state.ts';
import { add } from '../../world/table.ts';
import { GRAMADO, PORTO, PORTO_SOON, trip } from '../../world/trips.ts';

/**
 * The furthest step with papers and medical record on file, shared by two of the families below.
 */
const READY = { step: 5, documents: true, medicalRecord: true } as const;
/**
 * The lines of the packing PDF that the last notification opens.
 */
const PACKING = ['Uma mala de até 23 kg, com nome e telefone.', 'Documentos e remédios vão na mochila.'];

/** One school with somebody at every step: the world that all features start from. */
export const demo: Feature = {
  // One trip leaves in 18 days and one in 74, so both a near and a distant departure can be tried.
  trips: () => [
    trip(PORTO),
    trip(PORTO_SOON, { turma: '3º A', embarque: day(18) }),
    trip(GRAMADO, { destinoId: 2, destino: 'Gramado', turma: '9º C', embarque: day(74) }),
  ],
  families: [
    family(accounts.step1, { step: 1 }),
    family(accounts.step2, { step: 2 }),
    family(accounts.step3, { step: 3 }),
    family(accounts.step4, { step: 4, order: { means: 'pix', instalments: 1 } }),
    family(accounts.step5, { step: 5, viagemId: PORTO_SOON, leader: true, meeting: true }),
    family(accounts.waiting, { step: 1, listaEspera: true }),
    family(accounts.frozen, { step: 5, overdue: true }),
    family(accounts.twoTrips, READY, { step: 1, viagemId: GRAMADO, localizador: 'TVR4109' }),
    family(accounts.teacher, { step: 1 }),
    family(accounts.unconfirmed, { step: 1 }),
    family(accounts.daughter, { step: 3, responsible: accounts.family }),
    family(accounts.son, { step: 5, overdue: true, responsible: accounts.family }),
    family(accounts.helenasSon, { ...READY, responsible: accounts.newPassword }),
  ],
  seed(state) {
    // The users must exist by now, as the lookup is not checked: seed has to run after the
    // families' accounts were added.
    state.users[accounts.unconfirmed.id]!.confirmado = false;
    state.users[accounts.newPassword.id]!.cadastrarSenha = true;
    // Built anew at each seeding, which gives fresh objects and dates counted from that day.
    for (const notification of notifications()) add(state.notifications, notification);
    state.users[accounts.step5.id]!.namesPayer = true;
  },
};

/**
 * acao names the page that a message opens and acaoParametros what it is given; the second message
 * has neither and is just text. Negative days lie in the past, so -2 is the day before yesterday.
 */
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
      mensagem: 'Falta a foto do seu RG: envie até 10 dias antes da viagem.',
      data: day(-1),
      acao: 'PaxScanDocumentPage',
    },
    {
      id: 4,
      usuarioId: family.id,
      mensagem: 'Veja como ajudar o seu filho a fazer a mala.',
      data: day(-4),
      acao: 'ConteudoPage',
      acaoParametros: { url: pdfPath('mala', 'Como fazer a mala', PACKING) },
    },
  ];
}
