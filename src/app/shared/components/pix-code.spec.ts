/*
 * Taps the copy button three times, against a clipboard that fails once and then works, and
 * follows what the component shows after each tap.
 */
import { TestBed } from '@angular/core/testing';
import { ClipboardPlugin } from '../../core/device/clipboard-plugin';
import { PixCode } from './pix-code';

describe('PixCode', () => {
  afterEach(() => vi.useRealTimers());

  it('says that it copies only when it did, and otherwise shows the code', async () => {
    const copy = vi.fn().mockRejectedValueOnce(new Error('closed')).mockResolvedValue(undefined);
    TestBed.configureTestingModule({ providers: [{ provide: ClipboardPlugin, useValue: { copy } }] });
    const fixture = TestBed.createComponent(PixCode);
    fixture.componentRef.setInput('code', '000201PIX');
    await fixture.whenStable();
    // Switched on only after the first render has settled on real timers.
    vi.useFakeTimers();
    const element = fixture.nativeElement as HTMLElement;
    const textAfter = async (time: number): Promise<string> => {
      await vi.advanceTimersByTimeAsync(time);
      fixture.detectChanges();
      return element.textContent.trim();
    };
    const tap = (): void => element.querySelector('button')!.click();

    tap();
    // The `s` flag lets the dot match line breaks between the button and the code shown below it.
    expect(await textAfter(0)).toMatch(/Copiar código PIX.*000201PIX/s);
    tap();
    expect(await textAfter(1999)).toMatch(/^Copiando\s*Copiado$/);
    expect(element.querySelector('button:enabled')!.ariaLabel).toBe('Copiar código PIX');
    tap();
    // 1999 ms plus this one make 2000, when the label returns.
    expect(await textAfter(1)).toBe('Copiar código PIX');
    // Three taps but two calls: the last tap came while the confirmation was still up.
    expect(copy.mock.calls).toEqual([['000201PIX'], ['000201PIX']]);
  });
});
