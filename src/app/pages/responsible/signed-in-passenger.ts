import { AppConstants } from '../../core/app-constants';
import { LoginResponse, Passenger, SessionUser } from '../../core/session/session-records';

/** The passenger whom the signed-in responsible answers for. Throws for anybody who has none. */
export function passengerOf({ passageiro }: LoginResponse): Passenger {
  if (!passageiro) throw new Error('ERRORS.session');
  return passageiro;
}

/** For "Responsável Legal de …". A teacher answers for himself, and his passenger record has no name. */
export function passengerName(passenger: Passenger | null | undefined, user: SessionUser | null): string {
  const own = user?.tipo === AppConstants.PROFILE.teacher.type ? user.nome : undefined;
  return passenger?.nome || own || 'seu passageiro';
}
