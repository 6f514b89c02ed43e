/*
 * Drives the card payment through its rendered fields and checks both what the screen shows and
 * what `cardsOf` reads from the form. A host page holds the form and the offer, and is made anew
 * before each test. The helpers wait until the fixture is stable, so the assertions after them see
 * the finished rendering.
 */
import { Component } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { ReactiveFormsModule } from '@angular/forms';
import { cardPaymentForm, cardsOf } from './card-forms';
import { CardPayment } from './card-payment';

@Component({
  imports: [CardPayment, ReactiveFormsModule],
  template: `
    <form [formGroup]="form"><card-payment [form]="form" [offer]="offer" /></form>
  `,
})
class Page {
  readonly form = cardPaymentForm();
  readonly offer = { total: 1000, minimum: 100, installments: 10 };
}

describe('paying by card', () => {
  let fixture: ComponentFixture<Page>;
  // Queries again at each call, so elements that a tap has added or removed are taken into
  // account.
  const all = <T extends HTMLElement>(selector: string) => [
    ...(fixture.nativeElement as HTMLElement).querySelectorAll<T>(selector),
  ];
  const cards = () => cardsOf(fixture.componentInstance.form);
  const amounts = () => all<HTMLInputElement>('section input').map(({ value }) => value);

  // Both cards have fields of the same name; `card` picks one by position, 0 for the first and 1
  // for the second.
  async function type(name: string, text: string, card = 0): Promise<void> {
    const field = all<HTMLInputElement>(`[name=${name}]`)[card]!;
    field.value = text;
    field.dispatchEvent(new Event('input', { bubbles: true }));
    await fixture.whenStable();
  }

  async function tap(selector: string, index = 0): Promise<void> {
    all(selector)[index]!.click();
    await fixture.whenStable();
  }

  beforeEach(async () => {
    fixture = TestBed.createComponent(Page);
    await fixture.whenStable();
  });

  it('gives one card as its fields hold it, and draws it', async () => {
    await type('number', '4111111111111111');
    await type('expiry', '1227');
    // Name and CVV are untouched and empty, so `cardOf` leaves them out; the strict comparison
    // would not accept them as undefined.
    expect(cards()).toStrictEqual([{ number: '4111 1111 1111 1111', expiry: '12 / 27' }]);
    expect(all('card-picture')[0]!.textContent).toMatch(/Visa.*4111 1111 1111 1111.*12 \/ 27/);
    await type('name', 'Ana Lima');
    await type('cvv', '123');
    expect(fixture.componentInstance.form.valid).toBe(true);
  });

  /** Key by key, as a person types; "<" goes back over a digit. */
  async function press(name: string, keys: string): Promise<void> {
    const field = all<HTMLInputElement>(`[name=${name}]`)[0]!;
    for (const key of keys) {
      // Changes made by script fire no input events, so both are sent by hand in the browser's
      // order, one before the text changes and one after.
      field.dispatchEvent(new InputEvent('beforeinput', { bubbles: true }));
      // Read again for every key, since formatting may have moved the caret.
      const caret = field.selectionStart!;
      if (key === '<') field.setRangeText('', caret - 1, caret, 'end');
      else field.setRangeText(key, caret, field.selectionEnd!, 'end');
      field.dispatchEvent(new InputEvent('input', { bubbles: true }));
    }
    await fixture.whenStable();
  }

  // Four digits end as the last two of the year, but `05/20` keeps its 20, which could as well be
  // the start of 2035. Only the keys that follow decide.
  it.each([
    ['05/2035', '05 / 35'],
    ['5/2035', '05 / 35'],
    ['052035', '05 / 35'],
    ['05/35', '05 / 35'],
    ['05/2035<<2040', '05 / 40'],
    ['05/20359', '05 / 35'],
    ['05/20', '05 / 20'],
  ])('takes the year that is typed in %j', async (keys, expiry) => {
    await press('expiry', keys);
    expect(cards()).toStrictEqual([{ expiry }]);
  });

  // 950,00 would leave 50 for the second card, below the minimum of 100, so the first is cut to
  // 900. 50,00 stays as typed and is marked too low. An emptied field keeps the even shares of
  // 500.
  it.each([
    ['95000', ['900,00', '100,00'], [900, 100], false],
    ['5000', ['50,00', '950,00'], [50, 950], true],
    ['', ['', '500,00'], [500, 500], false],
  ])('typing %j as the first share shows %j and charges %j', async (typed, shown, charged, tooLow) => {
    await tap('[role=switch]');
    await type('valorCartaoUm', typed);
    expect(amounts()).toEqual(shown);
    expect(cards().map((card) => card?.valorParcial)).toEqual(charged);
    // `\s` also matches a no-break space, which currency formatting may put after the sign.
    expect(/valor mínimo: R\$\s100,00/.test(all('section')[0]!.textContent)).toBe(tooLow);
    expect(fixture.componentInstance.form.controls.valorCartaoUm.invalid).toBe(tooLow);
  });

  it('forgets the second card and the typed share when switched off', async () => {
    await tap('[role=switch]');
    await type('cvv', '123', 1);
    // One cent is below the minimum, so the field is invalid until switching off clears its
    // validator.
    await type('valorCartaoUm', '1');
    await tap('.fold');
    await tap('[role=switch]');
    expect(cards()).toStrictEqual([{}]);
    expect(fixture.componentInstance.form.controls.valorCartaoUm.valid).toBe(true);
    expect(all('credit-card').map(({ hidden }) => hidden)).toEqual([false]);

    await tap('[role=switch]');
    expect(cards()).toStrictEqual([{ valorParcial: 500 }, { valorParcial: 500 }]);
    expect(amounts()).toEqual(['500,00', '500,00']);
  });

  it('unfolds a card that lacks something when the form is sent', async () => {
    await tap('[role=switch]');
    await tap('.fold', 1);
    expect(all('credit-card')[1]!.hidden).toBe(true);
    // The second card is folded and empty, thus invalid; the submit event makes `CardPayment` drop
    // only valid-less cards from view of its folded list.
    all('form')[0]!.dispatchEvent(new Event('submit'));
    await fixture.whenStable();
    expect(all('credit-card')[1]!.hidden).toBe(false);
  });
});
