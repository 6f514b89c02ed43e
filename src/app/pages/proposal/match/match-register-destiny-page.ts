/*
 * Asks whoever bought a trip alone whether the purchase should move to the school's group, and
 * sends the answer to the server. Both choices are sent, the refusal too, and the page returns to
 * the home when the request has succeeded. The purchase comes in through `params`, and the choice
 * is kept in a form with a single required control.
 */
import { Component, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { TripsRoutes } from '../../../core/trips/trips-routes';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup, RadioOption } from '../../../shared/components/radio-group';

/** Whoever bought alone the trip that his school takes says whether he wants to be in its group. */
@Component({
  selector: 'page-match-register-destiny',
  imports: [AssetIcon, IonContent, PageHeader, RadioGroup, ReactiveFormsModule],
  template: `
    <page-header [whose]="params()" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="group" /></span>
        <h1>Importante!</h1>
        <p>
          Você comprou uma viagem semelhante a do colégio mencionado e poderá ser incluído(a) no mesmo grupo da escola
          após verificação. O que você deseja fazer?
        </p>
        <form [formGroup]="form" novalidate (ngSubmit)="registerTransf()">
          <radio-group
            label="Transferência"
            [labelHidden]="true"
            [options]="options"
            [control]="form.controls.transferencia"
          />
          <div class="page-footer"><button class="button" type="submit">Continuar</button></div>
        </form>
      </div>
    </ion-content>
  `,
})
export class MatchRegisterDestinyPage {
  private readonly requests = pageRequests();
  private readonly stack = inject(PageStack);
  private readonly trips = inject(TripsRoutes);

  /** `idTransf` is the purchase that was made alone. */
  readonly params = input<{ idTransf: number }>();

  protected readonly form = new FormGroup({ transferencia: new FormControl<string | null>(null, Validators.required) });
  /**
   * The values are texts on purpose of the check in `registerTransf`: '0' is a truthy string and
   * passes it, whereas a number 0 would be taken for no choice and never sent.
   */
  protected readonly options: readonly RadioOption<string>[] = [
    {
      value: '1',
      label: 'Quero solicitar a transferência para o grupo da minha escola',
      detail: 'A verificação será manual e pode demorar alguns dias.',
    },
    {
      value: '0',
      label: 'Não quero ser transferido para o grupo da minha escola',
      detail: 'Isso significa que você poderá ser acomodado(a) em hotel e/ou grupo diferentes.',
    },
  ];

  protected async registerTransf(): Promise<void> {
    const idTransferencia = this.form.value.transferencia;
    // Only a missing choice stops here, as the control starts with null.
    if (!idTransferencia) return;
    // The page has to be opened with `params`: the `!` merely satisfies the type checker, and
    // `idTransf` tells the server which purchase is meant.
    await this.requests.send(
      () => this.trips.registerGenericProposal({ idVendaDireta: this.params()!.idTransf, idTransferencia }),
      () => this.stack.backToHome(),
    );
  }
}
