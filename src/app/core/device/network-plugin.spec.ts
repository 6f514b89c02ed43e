/*
 * Feeds browser network events to the plugin and checks what its listener and its status tell.
 */
import { TestBed } from '@angular/core/testing';
import { NetworkPlugin } from './network-plugin';

describe('NetworkPlugin', () => {
  it('tells only what has changed: a phone says "connected" over and over', async () => {
    const network = TestBed.inject(NetworkPlugin);
    const told = vi.fn();
    network.onChange(told);
    await network.startNetworkStatus();
    expect(network.getStatusNetWork()).toBeUndefined();
    // An unknown status counts as online, so the first event is no news; two repeats drop out as
    // well.
    for (const event of ['online', 'offline', 'offline', 'online', 'online']) window.dispatchEvent(new Event(event));
    expect(told.mock.calls).toEqual([['offline'], ['online']]);
    expect(network.getStatusNetWork()).toBe('online');
  });
});
