import { Component, OnInit, inject, input, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { pageRequests } from '../../core/feedback/page-requests';
import { ServicesProvider } from '../../core/users/services-provider';
import { EmptyState } from './empty-state';
import { RadioGroup, RadioOption } from './radio-group';

/** "Mãe", "Avó": they share their lines, so that the button below stays on the screen. */
const LONGEST_NARROW = 4;

/** How a responsible is related to the passenger. Loads the server's list itself; the control holds the chosen id. */
@Component({
  selector: 'kinship-choice',
  imports: [EmptyState, RadioGroup],
  template: `
    <radio-group
      label="TEXT.kinship.title2"
      [labelHidden]="labelHidden()"
      [control]="control()"
      [options]="options()"
    />
    @if (empty()) {
      <empty-state text="Nenhuma opção de parentesco está disponível no momento." />
    }
    @if (missing() || empty()) {
      <button type="button" class="link" (click)="load()">Carregar as opções</button>
    }
  `,
})
export class KinshipChoice implements OnInit {
  private readonly requests = pageRequests();
  private readonly services = inject(ServicesProvider);

  readonly control = input.required<FormControl<number | null>>();
  /** Where the page's heading asks it already. */
  readonly labelHidden = input(true);

  protected readonly options = signal<readonly RadioOption<number>[]>([]);
  protected readonly missing = signal(false);
  protected readonly empty = signal(false);

  ngOnInit(): void {
    void this.load();
  }

  protected async load(): Promise<void> {
    const loaded = await this.requests.load(
      () => this.services.getKinship(),
      (kinships) =>
        this.options.set(
          kinships.map(({ id, parentesco: label }) => ({ value: id, label, narrow: label.length <= LONGEST_NARROW })),
        ),
    );
    this.missing.set(!loaded);
    this.empty.set(loaded && !this.options().length);
  }
}
