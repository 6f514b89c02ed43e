/*
 * Watches `window.open` to see which addresses leave the app and what becomes of a PDF. The device
 * isn't mocked, so `openPdf` takes the browser's way: download, try a window, else share.
 */
import { TestBed } from '@angular/core/testing';
import { InappBrowserPlugin } from './inapp-browser-plugin';
import { SocialSharingPlugin } from './social-sharing-plugin';

describe('InappBrowserPlugin', () => {
  const opened = vi.spyOn(window, 'open');

  // Null is what a browser returns when it refuses a window. The reset also drops earlier calls,
  // on which the exact counts rely.
  beforeEach(() => opened.mockReset().mockReturnValue(null));

  it.each(['https://tavrin.example/a?b=1', 'http://tavrin.example/', ' https://tavrin.example/ '])(
    'opens %s outside the app',
    (url) => {
      TestBed.inject(InappBrowserPlugin).open(url);
      expect(opened).toHaveBeenCalledExactlyOnceWith(url.trim(), '_blank', 'noopener');
    },
  );

  it.each([
    'javascript:alert(1)',
    ' JavaScript:alert(1)',
    'data:text/html,x',
    'file:///etc/hosts',
    'intent://x#Intent;end',
    '/contrato.pdf',
    '',
    null,
    undefined,
    { url: 'https://tavrin.example' },
  ])('does nothing for %s', (url) => {
    TestBed.inject(InappBrowserPlugin).open(url);
    expect(opened).not.toHaveBeenCalled();
  });

  it('hands a document over when the browser refuses a window for it', async () => {
    // A response's body can be read only once, so each of the two downloads gets a fresh one.
    vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('%PDF'));
    const share = vi.spyOn(TestBed.inject(SocialSharingPlugin), 'shareFile').mockResolvedValue();
    vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:contrato');
    await TestBed.inject(InappBrowserPlugin).openPdf('https://tavrin.example/contrato.pdf');
    expect(share.mock.lastCall?.[0].name).toBe('contrato.pdf');
    // From here on a window is granted: both rounds try the same object address, but only the
    // first, refused one may share.
    opened.mockReturnValue(window);
    await TestBed.inject(InappBrowserPlugin).openPdf('https://tavrin.example/contrato.pdf');
    expect(opened.mock.calls.map(([address]) => address)).toEqual(['blob:contrato', 'blob:contrato']);
    expect(share).toHaveBeenCalledOnce();
  });
});
