import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { EventBus } from '../../../core/feedback/event-bus';
import { GenericMessagePage } from './generic-message-page';
import { GenericRequestErrorPage } from './generic-request-error-page';
import { InformationPage } from './information-page';

describe('modals that act for the screen below', () => {
  const log: string[] = [];
  const callback = (): void => void log.push('callback');
  const voucher = { params: 'voucher' };
  /** Closes as the framework's modal does: the first call takes its time, any other is refused. */
  const dialog = {
    open: true,
    async dismiss(): Promise<boolean> {
      if (!this.open) return false;
      this.open = false;
      await new Promise((resolve) => setTimeout(resolve));
      log.push('closed');
      return true;
    },
  };

  beforeEach(() => {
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
    for (const topic of expected) bus.subscribe(topic, () => log.push(topic));
    const fixture = TestBed.createComponent(page);
    for (const [key, value] of Object.entries(inputs)) fixture.componentRef.setInput(key, value);
    await fixture.whenStable();

    const buttons = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
    const button = buttons.find((candidate) => candidate.textContent?.trim() === name)!;
    button.click();
    button.click();
    await vi.waitFor(() => expect(log).toHaveLength(expected.length));
    await new Promise((resolve) => setTimeout(resolve));
    expect(log).toEqual(expected);
  });
});
