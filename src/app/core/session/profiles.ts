import { AppConstants } from '../app-constants';

type Profile = { readonly tipo?: number } | null | undefined;

const { passenger, responsible, teacher } = AppConstants.PROFILE;

/** A student, who travels and for whom somebody else pays. */
export const isPassenger = (user: Profile): boolean => user?.tipo === passenger.type;

/** A parent or guardian, who pays and signs for a passenger. */
export const isResponsible = (user: Profile): boolean => user?.tipo === responsible.type;

/** Travels and pays for himself. */
export const isTeacher = (user: Profile): boolean => user?.tipo === teacher.type;
