/** `id` is a passenger's `sexo`. */
export const GENDER_MALE = { id: 1, gender: 'Masculino' } as const;
export const GENDER_FEMALE = { id: 2, gender: 'Feminino' } as const;
export const GENDER_OPTIONS = [GENDER_FEMALE, GENDER_MALE] as const;
