/*
 * Renders the accordion with five sets of slides and compares pictures, dots and text with the
 * expected ones. Each case then collapses the same fixture.
 */
import { TestBed } from '@angular/core/testing';
import { AccordionListComponent } from './accordion-list';
import { ContentSlide } from './carousel-slider';

const picture = { url: 'a.jpg', alt: 'Praia' };
const texts = { description: '<b onclick="x()">Dois</b> dias', list: ['<i>sol</i>', 'mar'] };

// Without `images` the description and list stay away too, hence "Hotel" alone. An empty array is
// truthy, so they come through. Dots need at least two pictures: one expects 0, three expect 3.
it.each<[string, ContentSlide | [], pictures: number, dots: number, text: string]>([
  ['no pictures', [], 0, 0, 'Hotel'],
  ['texts without pictures', texts, 0, 0, 'Hotel'],
  ['an empty list of pictures', { ...texts, images: [] }, 0, 0, 'HotelDois diassolmar'],
  ['one picture', { images: [picture] }, 1, 0, 'Hotel'],
  ['three pictures', { ...texts, images: [picture, picture, picture] }, 3, 3, 'HotelDois diassolmar'],
])('accordion-list with %s', async (_, slides, pictures, dots, text) => {
  const fixture = TestBed.createComponent(AccordionListComponent);
  const inputs = { expanded: true, slides, urlBucket: 'https://files.example/', subtitle: '<b>Hotel</b>' };
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();

  const element = fixture.nativeElement as HTMLElement;
  const addresses = [...element.querySelectorAll('img')].map((image) => image.src);
  expect(addresses).toEqual(new Array(pictures).fill('https://files.example/a.jpg'));
  expect(element.querySelectorAll('step-slider .step')).toHaveLength(dots);
  expect(element.textContent).toBe(text);
  // The description holds an `onclick`, and no element may have kept it.
  expect(element.querySelector('[onclick]')).toBeNull();

  fixture.componentRef.setInput('expanded', false);
  await fixture.whenStable();
  // Collapsing only sets a class, so the wrapper is still found in the DOM.
  expect(element.querySelector('.expand-wrapper')!.classList).toContain('collapsed');
});
