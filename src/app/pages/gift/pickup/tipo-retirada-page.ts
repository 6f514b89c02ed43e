/*
 * Loads the pickup authorization when the page opens, lets it be edited and sends it to the
 * server. The entry lives twice: `model` is the draft that is sent, `form` holds the controls on
 * screen. `fill` writes both at once, while typing a name flows from the form back into the model
 * through `change`. The server's answer decides whether the form is enabled and whether
 * `registrar` sends anything. After a successful send the record is read again.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { SessionStore } from '../../../core/session/session-store';
import { FormField } from '../../../shared/components/form-field/form-field';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup, RadioOption } from '../../../shared/components/radio-group';
import {
  PickupAnswer,
  PickupAuthorization,
  PickupChange,
  PickupOption,
  PickupParams,
  PickupType,
  withType,
} from './pickup-authorization';
import { RetiradaPassageiroRoutes } from './retirada-passageiro-routes';

/**
 * A list that is not known gives no options, rather than failing on `map`.
 */
const choices = (options: readonly PickupOption[] | undefined): RadioOption<string>[] =>
  (options ?? []).map(({ tipo, titulo }) => ({ value: tipo, label: titulo }));

/** Who may pick the passenger up on the return. Nothing is checked here: the server judges, and says so. */
@Component({
  selector: 'page-tipo-retirada',
  templateUrl: './tipo-retirada-page.html',
  imports: [FormField, IonContent, NotLoaded, PageHeader, RadioGroup, ReactiveFormsModule],
})
export class TipoRetiradaPage implements OnInit {
  protected readonly requests = pageRequests();
  private readonly routes = inject(RetiradaPassageiroRoutes);
  private readonly session = inject(SessionStore);
  protected readonly modals = inject(ModalInjectable);

  readonly params = input<PickupParams>();

  /** A notification brings no parameters, or the check-in alone: what can be chosen is known to the home. */
  private readonly menu = computed<PickupParams>(() => {
    const home: PickupParams = this.session.getMenuParams() ?? {};
    const { tipoTerceiros, tipoTransporte } = home;
    // The order of the spread matters: the home's two lists are only a base. With an input of just
    // `{ checkinId: 7 }` the lists come from the home and the check-in is 7; with no input the
    // whole `home` is spread, its check-in included.
    return { tipoTerceiros, tipoTransporte, ...(this.params() ?? home) };
  });
  protected readonly tipoTerceiros = computed(() => choices(this.menu().tipoTerceiros));
  protected readonly tipoTransporte = computed(() => choices(this.menu().tipoTransporte));
  protected readonly passageiro = this.session.getCustom('passenger');
  /** A message may be about another child than the chosen one, of whom only the check-in is known. */
  protected readonly nome = computed(() => {
    // Compared as text, so that 7 and '7' count as the same check-in. Without an input both sides
    // come from the home and match.
    const isChosen = String(this.menu().checkinId) === String(this.session.getMenuParams()?.checkinId);
    return (isChosen && this.passageiro?.nome) || 'passageiro';
  });
  protected readonly types = PickupType;

  protected readonly model = signal<PickupAuthorization>({});
  protected readonly historico = signal<readonly PickupChange[]>([]);
  /** Unknown until the record has loaded: a blank form must not be sent over a saved one. */
  protected readonly editable = signal<boolean | undefined>(undefined);
  protected readonly form = new FormGroup({
    tipo: new FormControl<string | null>(null),
    tipoTransporte: new FormControl<string | null>(null),
    nomeTerceiro: new FormControl<string | null>(null),
  });

  ngOnInit(): void {
    // Comes before the subscription below, because disabling a control also emits its value, which
    // would reach `change` as if it had been typed.
    this.form.disable();
    this.form.controls.nomeTerceiro.valueChanges.subscribe((nomeTerceiro) => this.change({ nomeTerceiro }));
    void this.getResgitro();
  }

  private async getResgitro(): Promise<void> {
    await this.requests.load(
      () => this.routes.buscar(this.menu().checkinId, this.session.getSessionUser()?.id),
      (answer) => this.show(answer),
    );
  }

  protected triggerEvent(tipo: string | null): void {
    // Goes through `fill`, not `change`, so that whatever `withType` does to the other fields
    // shows in the controls as well.
    this.fill(withType(this.model(), tipo));
  }

  protected change(fields: PickupAuthorization): void {
    this.model.update((draft) => ({ ...draft, ...fields }));
  }

  protected registrar(): void {
    // Both undefined, before the record has loaded, and false, when the server forbids changes,
    // end here.
    if (!this.editable()) return;
    const ids = { idUsuarioResponsavel: this.session.getSessionUser()?.id, idCheckin: this.menu().checkinId };
    // The ids are spread last and so win over any that a loaded draft brought along.
    void this.requests.send(
      () => this.routes.registrar({ ...this.model(), ...ids }),
      async (answer) => {
        await this.getResgitro();
        this.say(answer?.mensagem);
      },
    );
  }

  private show({ mensagem, data, historico, edicaoLiberada }: PickupAnswer): void {
    this.say(mensagem);
    // Only the first entry counts. With none, the draft and the history stay as they are, yet
    // `editable` is still set below, so a first authorization can be entered.
    const saved = data?.[0];
    if (saved) {
      this.historico.set(historico ?? []);
      this.fill(saved);
    }
    this.editable.set(!!edicaoLiberada);
    // Enabling or disabling emits values too. Without `emitEvent: false`, an untouched model `{}`
    // would become `{ nomeTerceiro: null }` through the subscription in `ngOnInit`.
    this.form[edicaoLiberada ? 'enable' : 'disable']({ emitEvent: false });
  }

  private fill(draft: PickupAuthorization): void {
    // `setValue` throws when a control's value is undefined, so each missing field becomes null.
    // The model keeps the draft as it came.
    const { tipo = null, tipoTransporte = null, nomeTerceiro = null } = draft;
    this.model.set(draft);
    this.form.setValue({ tipo, tipoTransporte, nomeTerceiro }, { emitEvent: false });
  }

  private say(title: string | undefined): void {
    if (title) void this.modals.openGenericMessage({ title });
  }
}
