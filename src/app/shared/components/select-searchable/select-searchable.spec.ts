/*
 * Drives the select from outside, through a host page that binds it to a reactive form, with the
 * page stack replaced by a fake. A click on the control makes the select push its list page, which
 * the fake renders in a fixture of its own; taps there answer the select, and the outcome is read
 * from the form value and from the host's `changes`. The list therefore has to be opened before
 * the helpers that search, tap or read rows can work. The tests of the `describe` share one stack,
 * emptied before each, while the last test brings its own stack and host.
 */
import { Component, Type, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { PageParams } from '../../../core/navigation/page-loader';
import { PageStack } from '../../../core/navigation/page-stack';
import { SelectSearchableComponent, SelectValue } from './select-searchable';

interface City {
  id: number;
  nome: string;
}

/**
 * The names cover a tilde, capitals with an acute and a cedilla, and an umlaut, for the search
 * cases. The order counts as well: expectations refer to entries by index.
 */
const CITIES: readonly City[] = [
  { id: 1, nome: 'São Paulo' },
  { id: 2, nome: 'Sorocaba' },
  { id: 3, nome: 'ÉVORA DO ÇA' },
  { id: 4, nome: 'Müller' },
];
const SAO_PAULO = CITIES[0]!;

/** Shows the list as the real stack does, apart from the page that opened it. */
class FakeStack {
  /**
   * Undefined means that no list is open; tests both wait for it and assert it.
   */
  list?: ComponentFixture<unknown>;

  /**
   * Each param becomes the input of the same name. `list` is assigned before the wait, so a test
   * can look at the page while it is still settling.
   */
  async pushComponent(page: Type<unknown>, params: PageParams): Promise<boolean> {
    this.list = TestBed.createComponent(page);
    for (const [name, value] of Object.entries(params)) this.list.componentRef.setInput(name, value);
    await this.list.whenStable();
    return true;
  }

  /**
   * Destroying the fixture runs the page's teardown, which the timer count in the schools test
   * depends on.
   */
  async back(): Promise<boolean> {
    this.list?.destroy();
    this.list = undefined;
    return true;
  }
}

/**
 * The second select is handed to the first one through `after`, so its `state` control decides
 * whether the cities are still waiting for another choice.
 */
@Component({
  imports: [ReactiveFormsModule, SelectSearchableComponent],
  template: `
    <form [formGroup]="form">
      <select-searchable
        formControlName="city"
        label="Cidade"
        selectPlaceholder="escolha"
        itemValueField="id"
        itemTextField="nome"
        [selectedValue]="selectedValue()"
        [after]="before"
        [items]="items()"
        [canSearch]="true"
        [canReset]="canReset()"
        [multiple]="multiple()"
        [school]="school()"
        (onChange)="changes.push($event.value)"
      />
      <select-searchable #before label="Estado" [formControl]="state" />
      <button type="submit">Enviar</button>
    </form>
  `,
})
class Host {
  /**
   * Undefined stands for entries that have not come, an empty array for a list that came with
   * nothing in it.
   */
  readonly items = signal<readonly City[] | undefined>(CITIES);
  readonly selectedValue = signal<string | null>(null);
  readonly canReset = signal(false);
  readonly multiple = signal(false);
  readonly school = signal(false);
  readonly state = new FormControl<string | null>('SP');
  readonly city = new FormControl<SelectValue<City>>(null, Validators.required);
  readonly form = new FormGroup({ city: this.city });
  /**
   * Values from `onChange`, oldest first. Writing to the form control adds nothing here, so what
   * it holds comes from choices in the list.
   */
  readonly changes: SelectValue<City>[] = [];
}

describe('select-searchable', () => {
  const stack = new FakeStack();
  let fixture: ComponentFixture<Host>;
  let host: Host;

  // Matches the whole trimmed text, not a part of it. A name that is not there gives undefined,
  // and the test fails at the click.
  const buttonOf = (element: unknown, name: string): HTMLButtonElement => {
    const buttons = [...(element as HTMLElement).querySelectorAll('button')];
    return buttons.find((button) => button.textContent?.trim() === name)!;
  };
  const control = (): HTMLElement => fixture.nativeElement.querySelector('.control');
  const list = (): HTMLElement => stack.list!.nativeElement as HTMLElement;
  const rows = (): (string | undefined)[] => [...list().querySelectorAll('.row')].map((row) => row.textContent?.trim());
  const marked = (): number => list().querySelectorAll('.row[aria-pressed=true]').length;

  // The first wait lets inputs and form values reach the control before it is clicked. Pushing is
  // asynchronous, so the list is polled for and then given time to render.
  async function open(): Promise<void> {
    await fixture.whenStable();
    control().click();
    await vi.waitFor(() => expect(stack.list).toBeDefined());
    await stack.list!.whenStable();
  }

  // A tap may close the list, hence the `?.` in the wait. A further name after the closing one
  // would throw, because `list()` needs an open page.
  async function tap(...names: string[]): Promise<void> {
    for (const name of names) {
      buttonOf(list(), name).click();
      await stack.list?.whenStable();
    }
    await fixture.whenStable();
  }

  async function search(text: string): Promise<void> {
    const field = list().querySelector('input')!;
    field.value = text;
    // Setting `value` from code fires no event, so the list would not notice the text without
    // this.
    field.dispatchEvent(new Event('input'));
    await stack.list!.whenStable();
  }

  beforeEach(() => {
    stack.list = undefined;
    TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: stack }] });
    fixture = TestBed.createComponent(Host);
    host = fixture.componentInstance;
  });

  // Case, outer spaces, tilde, acute and cedilla make no difference, so "evora do ca" finds "ÉVORA
  // DO ÇA". An umlaut does: "muller" finds nothing. Blanks alone count as no search and leave all
  // the entries.
  it.each([
    ['sao', ['São Paulo']],
    ['são', ['São Paulo']],
    ['  SÃO ', ['São Paulo']],
    ['o', ['São Paulo', 'Sorocaba', 'ÉVORA DO ÇA']],
    ['evora do ca', ['ÉVORA DO ÇA']],
    // The dots of foreign names are part of them.
    ['müller', ['Müller']],
    ['muller', []],
    ['   ', CITIES.map(({ nome }) => nome)],
  ])('finds by %j', async (text, found) => {
    await open();
    await search(text);
    expect(rows()).toEqual(found);
    expect(list().textContent?.includes('Nenhum item encontrado.')).toBe(found.length === 0);
  });

  // With the items undefined, the other select decides the note: "SP" chosen there means the
  // entries are still missing, null means that a choice has to come first. An empty array is an
  // answer in itself.
  it.each([
    ['has not come', undefined, 'SP', 'TEXT.contentMissing'],
    ['waits for another choice', undefined, null, 'TEXT.chooseFirst'],
    ['has come without entries', [], 'SP', 'Nenhum item encontrado.'],
  ])('says of a list that %s only that', async (_, items, state, note) => {
    host.state.setValue(state);
    host.items.set(items);
    await open();
    expect(list().querySelector('.note')?.textContent?.trim()).toBe(note);
  });

  // `{ id: 1 }` has no name of its own and gets it from the entry with that id. Id 9 matches
  // nothing, so the written object stays and its own name wins over the former text. The string
  // "1" is not the number 1, so no name is found and the placeholder shows. Null and the empty
  // string both count as no value, which lets the former text through.
  it.each<[written: unknown, selectedValue: string | null, shown: string]>([
    [{ id: 1 }, null, 'São Paulo'],
    [{ id: 9, nome: 'Lugar nenhum' }, 'SP', 'Lugar nenhum'],
    // Only the same kind of id is the same.
    [{ id: '1' }, null, 'escolha'],
    [null, 'Campinas', 'Campinas'],
    ['', 'Campinas', 'Campinas'],
    [null, null, 'escolha'],
  ])('shows for the value %j and the former text %j: %s', async (written, selectedValue, shown) => {
    host.selectedValue.set(selectedValue);
    host.city.setValue(written as City);
    await fixture.whenStable();
    expect(control().textContent?.trim()).toBe(shown);
    // `writeValue` sets the value without emitting; only `select` reports a change.
    expect(host.changes).toEqual([]);
  });

  // The bare `{ id: 1 }` is completed when the cities come. The empty list after them matches
  // nothing, and the select must then keep the full entry it had; falling back to what was written
  // would lose the name.
  it('finds the entry of a value that was there before the list, and keeps it when the list goes', async () => {
    host.items.set([]);
    host.city.setValue({ id: 1 } as City);
    await fixture.whenStable();
    for (const items of [CITIES, []]) {
      host.items.set(items);
      await fixture.whenStable();
      expect(control().textContent?.trim()).toBe('São Paulo');
    }
  });

  // The columns are a title, the settings, the taps in order and the expected changes. Choosing
  // the present entry again reports nothing. With `multiple`, taps only toggle and OK reports
  // once, so São Paulo tapped twice leaves `[Sorocaba]` as the single change; that is why those
  // arrays are nested. OK with nothing marked gives null, not an empty array.
  it.each<
    [string, { multiple?: boolean; canReset?: boolean; value?: SelectValue<City> }, string[], SelectValue<City>[]]
  >([
    ['one entry', {}, ['Sorocaba'], [CITIES[1]!]],
    ['the entry that is chosen already', { value: SAO_PAULO }, ['São Paulo'], []],
    [
      'several, one of them taken back',
      { multiple: true },
      ['São Paulo', 'Sorocaba', 'São Paulo', 'OK'],
      [[CITIES[1]!]],
    ],
    ['more of several', { multiple: true, value: [SAO_PAULO] }, ['Sorocaba', 'OK'], [CITIES.slice(0, 2)]],
    ['none of several', { multiple: true }, ['OK'], [null]],
    ['the way back to nothing', { canReset: true, value: SAO_PAULO }, ['Clear'], [null]],
  ])('takes %s', async (_, { multiple = false, canReset = false, value = null }, taps, changes) => {
    host.multiple.set(multiple);
    host.canReset.set(canReset);
    host.city.setValue(value);
    await open();
    await tap(...taps);
    expect(host.changes).toEqual(changes);
    // Without a change the form must still hold what it started with.
    expect(host.city.value).toEqual(changes.length ? changes[0] : value);
    expect(stack.list).toBeUndefined();
  });

  it('answers once, however often it is tapped', async () => {
    await open();
    // Both buttons are looked up before the first click, because the list may be gone after it and
    // `list()` would throw.
    const [first, second] = [buttonOf(list(), 'São Paulo'), buttonOf(list(), 'Sorocaba')];
    first.click();
    second.click();
    await fixture.whenStable();
    expect(host.changes).toEqual([SAO_PAULO]);
  });

  it('marks the present choice, and clears only what there is', async () => {
    host.canReset.set(true);
    await open();
    expect([marked(), buttonOf(list(), 'Clear').disabled]).toEqual([0, true]);
    // `open` waits until a list is there; with the old one left in place it would take that for
    // the new one.
    await stack.back();
    host.city.setValue({ id: 1 } as City);
    await open();
    expect([marked(), buttonOf(list(), 'Clear').disabled]).toEqual([1, false]);
  });

  // The search text is kept in the select's `filterText`, so it outlives the destroyed list page.
  // "soro" still narrows the second opening to one row, while the opening after a choice shows all
  // four again.
  it('goes on from the last search after the way back, and afresh after a choice', async () => {
    await open();
    await search('soro');
    await stack.back();
    await open();
    expect([list().querySelector('input')!.value, rows()]).toEqual(['soro', ['Sorocaba']]);
    await tap('Sorocaba');
    await open();
    expect(rows()).toHaveLength(CITIES.length);
  });

  it('shows schools after three seconds, unless the person has left', async () => {
    host.school.set(true);
    await fixture.whenStable();
    // Only the timeouts are faked, and only once the host is stable, so its first rendering runs
    // on real ones.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    try {
      control().click();
      await vi.advanceTimersByTimeAsync(2999);
      expect(list().textContent).toContain('Carregando colegios...');
      expect(rows()).toEqual([]);
      // This makes 3049 ms in total, which leaves some room after the three seconds for the rows
      // to render.
      await vi.advanceTimersByTimeAsync(50);
      expect(list().textContent).not.toContain('Carregando colegios...');
      expect(rows()).toHaveLength(CITIES.length);
      await stack.back();

      // The count is compared with this starting point, not with zero, since other timers may be
      // pending. An open list adds one, and leaving early has to take it away again.
      const waiting = vi.getTimerCount();
      control().click();
      await vi.advanceTimersByTimeAsync(100);
      expect(vi.getTimerCount()).toBe(waiting + 1);
      await stack.back();
      expect(vi.getTimerCount()).toBe(waiting);
    } finally {
      // Done in `finally`, so that a failed expectation does not leave fake timers to the tests
      // after it.
      vi.useRealTimers();
    }
  });

  it('keeps the rows on screen when more entries come', async () => {
    const cities = (count: number): City[] => Array.from({ length: count }, (_, id) => ({ id, nome: `Cidade ${id}` }));
    host.items.set(cities(90));
    await open();
    await vi.waitFor(() => expect(rows()).toHaveLength(90));
    host.items.set(cities(180));
    // The host comes first because it passes the new items to the select, from which the list
    // reads them. Both calls are synchronous, so the rows are counted right after the change: a
    // list that started over with a smaller portion would show fewer than 90 here.
    fixture.detectChanges();
    stack.list!.detectChanges();
    expect(rows().length).toBeGreaterThanOrEqual(90);
  });

  // The empty control is invalid from the start because of `Validators.required`, but the message
  // waits for the submit and goes once a value is set.
  it('says that it is required when the form is sent', async () => {
    await fixture.whenStable();
    expect(fixture.nativeElement.querySelector('.error')).toBeNull();
    buttonOf(fixture.nativeElement, 'Enviar').click();
    await fixture.whenStable();
    expect(fixture.nativeElement.querySelector('.error')).not.toBeNull();
    host.city.setValue(SAO_PAULO);
    await fixture.whenStable();
    expect(fixture.nativeElement.querySelector('.error')).toBeNull();
  });
});

/**
 * Its entries are plain strings, so no value or text field is named: an entry is its own text and
 * is compared with `===`.
 */
@Component({
  imports: [SelectSearchableComponent],
  template: '<select-searchable label="Escola" [items]="items()" [canSearch]="true" (onSearch)="find($event.text)" />',
})
class SearchingHost {
  readonly items = signal<readonly string[]>([]);
  readonly searches: string[] = [];

  /**
   * Replaces the items with one entry made from the text, so "luís" comes back as "luís!" and the
   * row shows whose answer it is.
   */
  find(text: string): void {
    this.searches.push(text);
    this.items.set([`${text}!`]);
  }
}

it('leaves the search to a page that listens to it', async () => {
  const stack = new FakeStack();
  TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: stack }] });
  const fixture = TestBed.createComponent(SearchingHost);
  await fixture.whenStable();
  (fixture.nativeElement as HTMLElement).querySelector('button')!.click();
  await vi.waitFor(() => expect(stack.list).toBeDefined());
  await stack.list!.whenStable();
  const list = stack.list!.nativeElement as HTMLElement;
  const field = list.querySelector('input')!;
  field.value = 'luís';
  field.dispatchEvent(new Event('input'));
  await fixture.whenStable();
  await stack.list!.whenStable();
  // The empty text comes from opening the list, which asks once before anything is typed.
  expect(fixture.componentInstance.searches).toEqual(['', 'luís']);
  expect(list.querySelector('.row')?.textContent?.trim()).toBe('luís!');
});
