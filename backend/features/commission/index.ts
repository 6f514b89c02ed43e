import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';
import { type Day, day, dayText, daysUntil } from '../../world/days.ts';

declare module '../../world/state.ts' {
  interface Place {
    lider?: boolean;
    reuniao?: Meeting;
  }
}

interface Meeting {
  agendaId: number;
  codigoQr: string;
  atualizar: boolean;
  dia: Day;
  hora: string;
  local: string;
}

/** The class's commission, and its meetings. */
export const commission: Feature = {
  seedPlace(_state, place, { leader, meeting }) {
    if (leader) place.lider = true;
    if (!meeting) return;
    place.reuniao = {
      agendaId: 31,
      codigoQr: '4108031',
      atualizar: true,
      dia: day(12),
      hora: '19h30',
      local: 'Auditório do Colégio Monte Verde',
    };
  },
  entries: ({ place, step }) => [
    page(21, 'MyQrCodePage', 'Meu QR Code', 'qrCode', { group: 'Information' }),
    place && !place.listaEspera && step !== 4 && page(43, 'MyGroupPage', 'Quem vai \\o/', 'group'),
  ],
  params({ place, user }) {
    if (!place) return undefined;
    const { lider = false, reuniao } = place;
    return {
      lider,
      reuniao: Boolean(reuniao),
      informacoesReuniao: reuniao && {
        agendaId: reuniao.agendaId,
        participanteId: user.id,
        codigoQr: reuniao.codigoQr,
        atualizar: reuniao.atualizar,
        data: `${dayText(reuniao.dia)} às ${reuniao.hora}`,
        local: reuniao.local,
        dias: Math.max(0, daysUntil(reuniao.dia)),
        reuniaoVirtural: { it_status: 0, vc_url_digital: null },
      },
    };
  },
};
