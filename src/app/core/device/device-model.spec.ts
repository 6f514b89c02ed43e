import { TestBed } from '@angular/core/testing';
import { Passenger } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { Texts } from '../text/texts';
import { DeviceModel } from './device-model';

describe('DeviceModel', () => {
  const model = (): DeviceModel => {
    TestBed.configureTestingModule({ providers: [{ provide: Texts, useValue: { of: (key: string) => `<${key}>` } }] });
    return TestBed.inject(DeviceModel);
  };

  it.each<[string, Partial<Passenger> | null, string]>([
    [
      'a girl',
      { nome: 'Sofia', sexo: 2 },
      '<TEXT.paymentStatus.text1> <TEXT.article.txt2> <span class="namePax">Sofia</span>',
    ],
    [
      'a typed name',
      { nome: '<img src=x>' },
      '<TEXT.paymentStatus.text1> <TEXT.article.txt3> <span class="namePax">&#60;img src=x&#62;</span>',
    ],
    ['nobody', null, '<TEXT.paymentStatus.text1>'],
  ])('tells whose trip can be bought: %s', (_, passenger, text) => {
    const device = model();
    TestBed.inject(SessionStore).setCustom('passenger', passenger as Passenger);
    expect(device.validateStusPayment(1)).toEqual([text]);
  });

  it('knows a status as number or text, and leaves the shared table as it is', () => {
    const device = model();
    const [text, row, button] = device.validateStusPayment('858');
    expect([text, row?.text, button]).toEqual(['<TEXT.paymentStatus.text3>', 'TEXT.paymentStatus.text3', true]);
    expect(device.validateStusPayment(0)).toEqual([]);
  });

  it('keeps what is known of the device and adds what is new', () => {
    const device = model();
    device.setInformationDevice({ modelo: 'A' });
    device.setInformationDevice({ modelo: 'B', fcmToken: 'T' });
    expect(TestBed.inject(SessionStore).getCustom('deviceItens')).toEqual({ modelo: 'A', fcmToken: 'T' });
  });
});
