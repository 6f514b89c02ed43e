/*
 * Runs the card payment page against a fake scanner and a fake page stack, and checks its scan
 * button. One case looks for the button on a device without a scanner; the others press it and
 * look at the parameters with which the page is opened again. Both doubles are shared by the cases
 * of the table.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { DeviceFailure } from '../../../core/device/device-failure';
import { ScanCardPlugin } from '../../../core/device/scan-card-plugin';
import { PageStack } from '../../../core/navigation/page-stack';
import { GenericPaymentData } from '../../../core/party-pack/party-purchase';
import { GenericCreditCardPaymentPage } from './generic-credit-card-payment-page';

/**
 * Just enough for pageBill to yield a bill: without metadata the template would render nothing,
 * button included.
 */
const data = {
  methods: [],
  totalValue: 10,
  metadata: { parties: [], freepass: false },
} as unknown as GenericPaymentData;
const typed = { number: '4000 0000', name: 'ANA', expiry: '12 / 39', cvv: '987' };

describe('the scan of a card', () => {
  const scanner = { canScan: true, openCardIo: vi.fn<ScanCardPlugin['openCardIo']>() };
  const stack = { back: vi.fn(async () => true), push: vi.fn(async () => true) };

  // Returns null when the button is absent, so one helper serves both kinds of case.
  async function link(): Promise<HTMLButtonElement | null> {
    const page: ComponentFixture<GenericCreditCardPaymentPage> = TestBed.createComponent(GenericCreditCardPaymentPage);
    page.componentRef.setInput('data', data);
    page.componentRef.setInput('params', typed);
    await page.whenStable();
    return (page.nativeElement as HTMLElement).querySelector<HTMLButtonElement>('button.link');
  }

  it('is not offered by a device that cannot do it', async () => {
    expect(await link()).toBeNull();
  });

  it.each([
    ['gives the number', async () => ({ cardNumber: '4111111111111111' }), '4111 1111 1111 1111'],
    ['fails', () => Promise.reject(new DeviceFailure(false)), typed.number],
  ])('that %s leaves what else was typed', async (_, scan, number) => {
    scanner.openCardIo.mockImplementation(scan);
    TestBed.configureTestingModule({
      providers: [
        { provide: ScanCardPlugin, useValue: scanner },
        { provide: PageStack, useValue: stack },
      ],
    });
    (await link())!.click();
    const params = { data, parties: [], params: { ...typed, number } };
    // The push comes after two awaited steps, leaving the page and scanning, hence the wait. The
    // empty parties come from the metadata, as the page got none.
    await vi.waitFor(() => expect(stack.push).toHaveBeenLastCalledWith('GenericCreditCardPaymentPage', params));
  });
});
