/*
 * Gives Capacitor's platform answer four values in turn and checks the name derived from each; one
 * the getter doesn't know, such as `electron`, must end as `Browser`.
 */
import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { DeviceInformation } from './device-information';

describe('DeviceInformation', () => {
  it.each([
    ['ios', 'iOS'],
    ['android', 'Android'],
    ['web', 'Browser'],
    ['electron', 'Browser'],
  ])('names %s as the server does', (platform, name) => {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform);
    expect(TestBed.inject(DeviceInformation).platform).toBe(name);
  });
});
