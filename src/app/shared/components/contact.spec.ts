/*
 * Taps each button of the rendered contact card and compares what it shows with the address it
 * opens, both in the order of the template.
 */
import { TestBed } from '@angular/core/testing';
import { ContactComponent } from './contact';

it('opens on each line the number that the line shows', async () => {
  // Stands in for the real window, and records each address for the comparison below.
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  const fixture = TestBed.createComponent(ContactComponent);
  await fixture.whenStable();

  const lines = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
  for (const line of lines) line.click();

  const shown = lines.map((line) => line.textContent!.trim());
  expect(shown).toEqual(['(11) 9 4000-5678', '(11) 9 4000-1234', 'TEXT.contact-center.mail', '(11) 4000-1234']);
  // The country code is in the address only: `5511940005678` is shown as `(11) 9 4000-5678`.
  const addresses = opened.mock.calls.map(([address]) => String(address));
  expect(addresses).toEqual([
    'https://chat.tavrin.example/send?phone=5511940005678',
    'https://chat.tavrin.example/send?phone=5511940001234',
    expect.stringMatching(/^mailto:atendimento@tavrin\.example\?/),
    'tel:1140001234',
  ]);
});
