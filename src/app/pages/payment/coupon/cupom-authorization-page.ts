/*
 * Shows the rules that a guest has to accept, with a checkbox for each, and closes the sheet with
 * the outcome. The close button dismisses it with false. The continue button dismisses it with
 * true once all the boxes are ticked, and until then it leaves the sheet open.
 */
import { Component, inject, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { CheckboxComponent } from '../../../shared/components/checkbox';
import { CloseButton } from '../../../shared/components/modal/close-button';

/**
 * The template tracks the rows by their text, so two rules must not read the same. A rule added
 * here gets its checkbox and becomes required without further changes.
 */
const RULES = [
  'tenho a responsabilidade de apoiar os alunos do meu grupo, podendo participar dos passeios e festas previstos no programa de viagem.',
  'não posso consumir, em hipótese alguma, bebida alcoólica ou fazer uso de substância ilícita.',
  'não poderei, em hipótese alguma, manter contato físico, verbal ou fazer qualquer tipo de insinuação a qualquer passageiro ou membro da equipe da Tavrin Viagens.',
  'não posso me envolver em brigas ou discussões com qualquer passageiro ou membro da equipe da Tavrin Viagens.',
  'a violação a qualquer regra acima implicará em desligamento imediato da viagem, com custo de retorno assumido por mim.',
];

/** A guest's rules. It closes with true only when each of them was ticked. */
@Component({
  selector: 'page-cupom-authorization',
  template: `
    <div class="sheet-body">
      <close-button (closed)="dialog.dismiss(false)" />
      <h2>Regras para sua participação como convidado nas viagens da Tavrin Viagens</h2>
      @for (rule of permissons; track rule.text) {
        <checkbox [(checked)]="rule.value">
          <b>ESTOU CIENTE QUE</b>
          {{ rule.text }}
        </checkbox>
      }
      <button type="button" class="button" (click)="submit()">Continuar</button>
    </div>
  `,
  imports: [CheckboxComponent, CloseButton],
})
export class CupomAuthorizationPage {
  protected readonly dialog = inject(IonModalToken);

  /**
   * A separate signal for each rule, bound both ways to its checkbox and starting unticked.
   */
  protected readonly permissons = RULES.map((text) => ({ text, value: signal(false) }));

  protected submit(): void {
    // With four of the five rules ticked, nothing happens and the sheet stays open.
    if (this.permissons.every(({ value }) => value())) void this.dialog.dismiss(true);
  }
}
