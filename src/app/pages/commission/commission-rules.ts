import type { CommissionParticipant, ParticipantUpdateResponse } from '../../core/commission/commission-routes';
import type { CommissionParticipants } from '../../core/commission/commission-service';

const STATUS = { SUCCCESS: 1, USER_NOT_FOUND: 2 } as const;

export interface GroupRow {
  participant: CommissionParticipant;
  name: string;
  photo?: string;
  removable: boolean;
}

/** A leader may remove everybody but himself. */
export function groupRows(
  { participants, permission, urlBucket = '' }: CommissionParticipants,
  idUser: number,
): GroupRow[] {
  return participants.map((participant) => ({
    participant,
    name: [participant.nome, participant.sobrenome].filter(Boolean).join(' '),
    photo: participant.image ? urlBucket + participant.image : undefined,
    removable: Boolean(permission) && Number(participant.vinculoId) !== idUser,
  }));
}

/** The key of the text that says why somebody was not added; nothing when he was. */
export function whyNotAdded({ status }: ParticipantUpdateResponse): string | undefined {
  if (status === STATUS.SUCCCESS) return undefined;
  return status === STATUS.USER_NOT_FOUND ? 'TEXT.comissionError.txt1' : 'TEXT.comissionError.txt2';
}
