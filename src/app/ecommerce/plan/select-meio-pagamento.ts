/*
 * Turns codes of means into labelled radio options and ties the choice to a form control. With an
 * empty list, the parent's message takes the place of the radios.
 */
import { Component, computed, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { MeioPagamentoEnum } from '../../core/ids';
import { RadioGroup } from '../../shared/components/radio-group';
import { NaoEncontradoComponent } from '../components/nao-encontrado-component';
import { MEANS } from './plan-rules';

/** One list of means to choose from, or why there is none. */
@Component({
  selector: 'select-meio-pagamento',
  imports: [NaoEncontradoComponent, RadioGroup],
  template: `
    @if (options().length) {
      <radio-group [label]="label()" [labelHidden]="true" [control]="control()" [options]="options()" />
    } @else {
      <nao-encontrado-component [mensagem]="none()" />
    }
  `,
})
export class SelectMeioPagamento {
  readonly meiosPagamento = input.required<readonly MeioPagamentoEnum[]>();
  /**
   * Belongs to the parent, which reads the choice from it, so this component needs no output.
   */
  readonly control = input.required<FormControl<MeioPagamentoEnum | null>>();
  readonly label = input.required<string>();
  readonly none = input.required<string>();

  /**
   * Keeps the order of the list. A code without an entry in `MEANS` gets an empty label and no
   * icon instead of throwing.
   */
  protected readonly options = computed(() =>
    this.meiosPagamento().map((value) => ({ value, label: MEANS[value]?.name ?? '', icon: MEANS[value]?.icon })),
  );
}
