import { Component, input } from '@angular/core';
import { NoticeBox } from '../../shared/components/notice-box';

/** In place of a choice that the server does not offer. */
@Component({
  selector: 'nao-encontrado-component',
  imports: [NoticeBox],
  template: `
    <notice-box tone="waiting" icon="sad">
      <h3>Ops! {{ mensagem() }}</h3>
    </notice-box>
  `,
})
export class NaoEncontradoComponent {
  readonly mensagem = input.required<string>();
}
