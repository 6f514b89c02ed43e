/*
 * Runs a small form page from the first tap to the sent data, with the camera, the dialogs and the
 * page stack replaced by mocks. Each change of the form is stored as a draft under 'documents',
 * which a newly opened page reads back and a completed sending removes. The test relies on that
 * order: it fills the form, destroys the page, opens another and sends from there.
 */
import { Component, OnInit, Type, inject, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { CameraPlugin } from '../../core/device/camera-plugin';
import { Cancelled, DeviceFailure, isCancelled } from '../../core/device/device-failure';
import { DeviceStore } from '../../core/device/device-store';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { singleRun } from '../../core/feedback/single-run';
import { cpfvalidator } from '../../core/forms/validators';
import { PageParams } from '../../core/navigation/page-loader';
import { PageStack } from '../../core/navigation/page-stack';
import { Utils } from '../../core/text/utils';
import { FormField } from './form-field/form-field';
import { SelectSearchableComponent } from './select-searchable/select-searchable';

/**
 * The control holds the whole object, not just the id, so a restored draft can show the name
 * again.
 */
interface State {
  id: number;
  estado: string;
}

/** A form as the features have them: it shows that the shared pieces are enough for one. */
@Component({
  imports: [FormField, ReactiveFormsModule, SelectSearchableComponent],
  template: `
    <form [formGroup]="form" novalidate (ngSubmit)="send()">
      <form-field kind="cpf" name="cpf" [control]="form.controls.cpf" />
      <select-searchable
        formControlName="state"
        label="Estado"
        itemValueField="id"
        itemTextField="estado"
        [items]="states"
        [canSearch]="true"
      />
      @if (form.controls.photo.value; as photo) {
        <img alt="Documento" [src]="photo" />
      }
      <button type="button" (click)="takePhoto()">Tirar foto</button>
      <button type="submit">Enviar</button>
    </form>
  `,
})
class DocumentsPage implements OnInit {
  private readonly camera = inject(CameraPlugin);
  private readonly modals = inject(ModalInjectable);
  private readonly store = inject(DeviceStore);

  readonly states: readonly State[] = [
    { id: 35, estado: 'SP' },
    { id: 31, estado: 'MG' },
  ];
  readonly form = new FormGroup({
    cpf: new FormControl('', { nonNullable: true, validators: [Validators.required, cpfvalidator] }),
    state: new FormControl<State | null>(null, Validators.required),
    photo: new FormControl<string | null>(null, Validators.required),
  });
  readonly sent = signal<readonly object[]>([]);

  /**
   * The draft is put in before the subscription starts, so restoring it does not write it back.
   * `patchValue` leaves controls that the draft lacks as they are.
   */
  async ngOnInit(): Promise<void> {
    const draft = await this.store.get<Partial<typeof this.form.value>>('documents');
    if (draft) this.form.patchValue(draft);
    this.form.valueChanges.subscribe((value) => void this.store.set('documents', value));
  }

  /**
   * When the camera rejects, `setValue` is not reached and an earlier photo stays. Only a failure
   * that is no cancellation opens the error dialog.
   */
  readonly takePhoto = singleRun(async () => {
    try {
      this.form.controls.photo.setValue(await this.camera.openCamera());
    } catch (failure) {
      if (!isCancelled(failure)) this.modals.openModalErro(failure);
    }
  });

  /**
   * An invalid form returns before the question is asked, and a refusal leaves the draft in place.
   * Past that line `state` cannot be null, because its control is required.
   */
  readonly send = singleRun(async () => {
    if (this.form.invalid || !(await this.modals.openConfirm({ message: 'Enviar os documentos?' }))) return;
    const { cpf, state, photo } = this.form.getRawValue();
    this.sent.update((sent) => [...sent, { cpf: Utils.clearText(cpf), estado: state!.id, photo }]);
    // Comes last, so the draft is there until the data has been handed on. A later edit would
    // store a new one.
    await this.store.remove('documents');
  });
}

describe('a form page of the shared pieces', () => {
  const camera = { openCamera: vi.fn<() => Promise<string>>() };
  const modals = { openConfirm: vi.fn<() => Promise<boolean | undefined>>(), openModalErro: vi.fn() };
  let list: ComponentFixture<unknown> | undefined;
  // Opens a pushed page as a fixture of its own, with the params as its inputs, so the test can
  // tap in the list; `back` destroys it.
  const stack = {
    pushComponent: async (page: Type<unknown>, params: PageParams) => {
      list = TestBed.createComponent(page);
      for (const [name, value] of Object.entries(params)) list.componentRef.setInput(name, value);
      await list.whenStable();
    },
    back: async () => list?.destroy(),
  };
  let page: ComponentFixture<DocumentsPage>;

  async function openPage(): Promise<void> {
    page = TestBed.createComponent(DocumentsPage);
    await page.whenStable();
  }

  // Clicks the first button whose text contains the name. It waits for the page even when the tap
  // is in the list, since the choice ends up there.
  async function tap(name: string, within: ComponentFixture<unknown> = page): Promise<void> {
    const buttons = [...(within.nativeElement as HTMLElement).querySelectorAll('button')];
    buttons.find((button) => button.textContent?.includes(name))!.click();
    await page.whenStable();
  }

  const text = (): string => (page.nativeElement as HTMLElement).textContent ?? '';
  // The first input on the page is that of the cpf field, which comes first in the template.
  const cpf = (): HTMLInputElement => page.nativeElement.querySelector('input');

  beforeEach(async () => {
    // Has to happen before `openPage`, or the page would start with a draft left in the storage.
    localStorage.clear();
    vi.resetAllMocks();
    TestBed.configureTestingModule({
      providers: [
        { provide: CameraPlugin, useValue: camera },
        { provide: ModalInjectable, useValue: modals },
        { provide: PageStack, useValue: stack },
      ],
    });
    await openPage();
  });

  it('goes from the first letter to the sent form, with a break between', async () => {
    await tap('Enviar');
    // The cpf and the state each say that they are missing. The photo is required too but has no
    // line to say it.
    expect(text().match(/VALIDATORS.justRequired/g)).toHaveLength(2);

    cpf().value = '31021117005';
    // Setting `value` from code fires no event, so without this neither the mask nor the control
    // would notice.
    cpf().dispatchEvent(new Event('input'));
    expect(cpf().value).toBe('310.211.170-05');
    (page.nativeElement as HTMLElement).querySelector<HTMLElement>('select-searchable button')!.click();
    // The list opens asynchronously through the stack, so there is nothing to wait on until it
    // exists.
    await vi.waitFor(() => expect(list).toBeDefined());
    await list!.whenStable();
    await tap('MG', list);

    camera.openCamera.mockRejectedValueOnce(new Cancelled());
    await tap('Tirar foto');
    expect(modals.openModalErro).not.toHaveBeenCalled();
    camera.openCamera.mockRejectedValueOnce(new DeviceFailure(true));
    await tap('Tirar foto');
    expect(modals.openModalErro).toHaveBeenCalledOnce();
    camera.openCamera.mockResolvedValueOnce('photo.jpeg');
    await tap('Tirar foto');

    // The app was closed and comes back.
    page.destroy();
    await openPage();
    // The draft is read asynchronously after the page is created, hence the polling.
    await vi.waitFor(() => expect(cpf().value).toBe('310.211.170-05'));
    await page.whenStable();
    expect(text()).toContain('MG');
    expect(page.nativeElement.querySelector('img').getAttribute('src')).toBe('photo.jpeg');

    modals.openConfirm.mockResolvedValueOnce(false);
    await tap('Enviar');
    expect(page.componentInstance.sent()).toEqual([]);
    modals.openConfirm.mockResolvedValueOnce(true);
    // Two taps at once, and a single yes to go round: one entry must come out, with the cpf
    // stripped to its digits and the state reduced to its id, 31 for MG.
    await Promise.all([tap('Enviar'), tap('Enviar')]);
    expect(page.componentInstance.sent()).toEqual([{ cpf: '31021117005', estado: 31, photo: 'photo.jpeg' }]);
    expect(localStorage.getItem('documents')).toBeNull();
  });
});
