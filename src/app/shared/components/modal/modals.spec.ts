/*
 * Tests that modals act once and in the right order under a double tap, and that the request error
 * modal picks the right text. The first suite writes closes, callbacks and bus events into one
 * shared log and compares it with the expected sequence. The second renders the modal under a
 * given network status and reads its paragraphs.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { NetworkPlugin } from '../../../core/device/network-plugin';
import { EventBus } from '../../../core/feedback/event-bus';
import { HttpFailure } from '../../../core/http/http-interceptor';
import { GenericMessagePage } from './generic-message-page';
import { GenericRequestErrorPage } from './generic-request-error-page';
import { InformationPage } from './information-page';
import { RequestErroPage } from './request-erro-page';

describe('modals that act for the screen below', () => {
  const log: string[] = [];
  const callback = (): void => void log.push('callback');
  const voucher = { params: 'voucher' };
  /** Closes as the framework's modal does: the first call takes its time, any other is refused. */
  const dialog = {
    open: true,
    // Marks itself closed before it waits, so a second call in the same moment already gets false.
    async dismiss(): Promise<boolean> {
      if (!this.open) return false;
      this.open = false;
      // The wait puts 'closed' behind whatever a page does right after calling dismiss, which is
      // how the log tells acting at once from acting afterwards.
      await new Promise((resolve) => setTimeout(resolve));
      log.push('closed');
      return true;
    },
  };

  beforeEach(() => {
    // Emptied in place, since the callback and the dialog hold on to this same array.
    log.length = 0;
    dialog.open = true;
    TestBed.configureTestingModule({ providers: [{ provide: IonModalToken, useValue: dialog }] });
  });

  it.each<[string, Type<unknown>, object, string, string[]]>([
    ['pays in the app', InformationPage, voucher, 'TEXT.serviceVoucher.txt6', ['closed', 'CENCEL_VOUCHER']],
    ['orders one voucher', InformationPage, voucher, 'TEXT.serviceVoucher.txt7', ['closed', 'GENERATE_NEW_VOUCHER']],
    [
      'tries again at once',
      GenericMessagePage,
      { closeButton: true, event: 'avancarProcessoCompra' },
      'Tentar novamente',
      ['avancarProcessoCompra', 'closed'],
    ],
    ['calls back at once', GenericRequestErrorPage, { callback }, 'TEXT.ok', ['callback', 'closed']],
  ])('%s, also after two quick taps', async (_, page, inputs, name, expected) => {
    const bus = TestBed.inject(EventBus);
    // Subscribes to every expected entry, though 'closed' and 'callback' reach the log through the
    // dialog and the callback input.
    for (const topic of expected) bus.subscribe(topic, () => log.push(topic));
    const fixture = TestBed.createComponent(page);
    for (const [key, value] of Object.entries(inputs)) fixture.componentRef.setInput(key, value);
    await fixture.whenStable();

    const buttons = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
    // Buttons are found by their text, so the keys in the table count on translate giving back the
    // key itself.
    const button = buttons.find((candidate) => candidate.textContent?.trim() === name)!;
    button.click();
    // Comes before the first close has finished, as a quick second tap would.
    button.click();
    await vi.waitFor(() => expect(log).toHaveLength(expected.length));
    // One more turn lets a late duplicate reach the log before the exact comparison.
    await new Promise((resolve) => setTimeout(resolve));
    expect(log).toEqual(expected);
  });
});

describe('the request error modal', () => {
  // Its message must not show: online the general text replaces it, offline the text about the
  // connection.
  const breakdown = new HttpFailure(500, { message: 'Internal Server Error' });
  it.each([
    ['online', undefined, ['TEXT.requesterro.txt2']],
    ['online', breakdown, ['TEXT.requesterro.txt2']],
    ['online', 'Chegue mais perto', ['Chegue mais perto']],
    ['offline', undefined, []],
    ['offline', breakdown, ['TEXT.requesterro.txt6']],
  ])('%s, for %o, says %j', async (status, params, expected) => {
    TestBed.configureTestingModule({
      providers: [
        { provide: IonModalToken, useValue: {} },
        { provide: NetworkPlugin, useValue: { getStatusNetWork: () => status } },
      ],
    });
    // Created only after the network status is provided, because the page reads it once during
    // construction.
    const fixture = TestBed.createComponent(RequestErroPage);
    fixture.componentRef.setInput('params', params);
    await fixture.whenStable();
    const paragraphs = (fixture.nativeElement as HTMLElement).querySelectorAll('p');
    // Offline with nothing passed draws no paragraph at all, hence the empty list.
    expect([...paragraphs].map(({ textContent }) => textContent)).toEqual(expected);
  });
});
