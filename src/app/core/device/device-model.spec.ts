/*
 * Merges two partial records through the real session store: the first `modelo` must survive the
 * second call, while `fcmToken`, unknown until then, is added.
 */
import { TestBed } from '@angular/core/testing';
import { SessionStore } from '../session/session-store';
import { DeviceModel } from './device-model';

describe('DeviceModel', () => {
  it('keeps what is known of the device and adds what is new', () => {
    const device = TestBed.inject(DeviceModel);
    device.setInformationDevice({ modelo: 'A' });
    device.setInformationDevice({ modelo: 'B', fcmToken: 'T' });
    expect(TestBed.inject(SessionStore).getCustom('deviceItens')).toEqual({ modelo: 'A', fcmToken: 'T' });
  });
});
