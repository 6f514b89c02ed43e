/*
 * Checks that a text which cannot be encoded replaces the drawing with the error message.
 */
import { TestBed } from '@angular/core/testing';
import { QrCode } from './qr-code';

describe('QrCode', () => {
  // 5000 characters are more than the largest QR code can hold.
  it.each([
    ['empty', ''],
    ['too long', 'x'.repeat(5000)],
  ])('says that a text is %s for it, and does not leave the code before', async (_, value) => {
    const fixture = TestBed.createComponent(QrCode);
    const host = fixture.nativeElement as HTMLElement;
    fixture.componentRef.setInput('size', 200);
    // A valid code is drawn first, so that the later check proves its removal.
    fixture.componentRef.setInput('value', 'abc');
    await fixture.whenStable();
    expect(host.querySelector('svg')).not.toBeNull();
    fixture.componentRef.setInput('value', value);
    await fixture.whenStable();
    expect(host.querySelector('svg')).toBeNull();
    expect(host.textContent).toContain('Não foi possível');
  });
});
