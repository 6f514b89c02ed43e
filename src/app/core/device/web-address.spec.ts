/*
 * Checks that untilActive stays pending while the document is hidden and resolves once it is
 * visible.
 */
import { untilActive } from './web-address';

describe('untilActive', () => {
  it('waits for an app that is still on its way to the front', async () => {
    const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
    const active = vi.fn();
    const waiting = untilActive().then(active);
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(active).not.toHaveBeenCalled();
    hidden.mockReturnValue(false);
    document.dispatchEvent(new Event('visibilitychange'));
    await waiting;
    // Already visible, so the state query alone must resolve it, without an event.
    await untilActive();
  });
});
