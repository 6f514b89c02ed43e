import { Choice } from '../feedback/alerts';

/** Asked before a purchase begins: schools have several classes, each with its own trip. */
export function groupConfirmation(group: string | null | undefined): Choice<boolean> {
  return {
    title: 'Confirmação de Grupo',
    message: `Deseja prosseguir a inscrição para o grupo ${group ?? ''}?`,
    options: [
      { text: 'Prosseguir', value: true },
      { text: 'Cancelar', value: false },
    ],
    dismissable: false,
  };
}
