/*
 * Chooses the text for a failed streetvalidator, the exceeded length before anything else.
 */
import { FieldErrors } from '../../../shared/components/form-field/form-field';

export const ADDRESS_ERRORS: FieldErrors = {
  streetvalidator: ({ limiteUltrapassado }) =>
    limiteUltrapassado ? 'O endereço deve ter no máximo 40 caracteres' : 'VALIDATORS.streetValid',
};
