import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../core/text/texts';
import { NoticeBox } from '../../shared/components/notice-box';

/** In place of a choice that the server does not offer. */
@Component({
  selector: 'nao-encontrado-component',
  imports: [NoticeBox, TranslatePipe],
  template: `
    <notice-box tone="waiting" icon="sad">
      <h3>Ops! {{ mensagem() | translate }}</h3>
    </notice-box>
  `,
})
export class NaoEncontradoComponent {
  readonly mensagem = input.required<string>();
}
