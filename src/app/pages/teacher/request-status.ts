import { Component, computed, input } from '@angular/core';

const STATUSES: Readonly<Record<string, { word: string; colour: string }>> = {
  P: { word: 'Pendente', colour: '#f39c12' },
  A: { word: 'Aprovado', colour: '#00a65a' },
  R: { word: 'Rejeitado', colour: '#dd4b39' },
  E: { word: 'Erro', colour: '#d2d6de' },
};

/** How far a request is; nothing for a status that this version does not know. */
@Component({
  selector: 'request-status',
  template: `
    @if (known(); as status) {
      Status:
      <strong [style.background]="status.colour">{{ status.word }}</strong>
    }
  `,
  styles: `
    strong {
      display: inline-block;
      padding: 0 10px;
      border-radius: 12px;
      color: #000;
      font-weight: 600;
    }
  `,
})
export class RequestStatus {
  readonly status = input.required<string>();

  protected readonly known = computed(() => (Object.hasOwn(STATUSES, this.status()) ? STATUSES[this.status()] : null));
}
