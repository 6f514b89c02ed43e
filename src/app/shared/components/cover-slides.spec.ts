/*
 * Checks what a turn of the slides does around the scroll itself: that it waits for a slide made
 * late, and that taps are held off meanwhile. Both tests tap the button of the same small host
 * component.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { restAfterChange } from '../../core/navigation/rest-after-change';
import { CoverSlides } from './cover-slides';

/**
 * The section exists only once `turned()` is true, so the turn itself causes the second slide to
 * be rendered.
 */
@Component({
  imports: [CoverSlides],
  template: `
    <cover-slides #slides>
      <button type="button" (click)="slides.turn()">Continuar</button>
      @if (slides.turned()) {
        <section>Proposta</section>
      }
    </cover-slides>
  `,
})
class LateSecondSlide {}

it('turns to a second slide that is only made by the turn', async () => {
  const fixture = TestBed.createComponent(LateSecondSlide);
  await fixture.whenStable();
  const slides = (fixture.nativeElement as HTMLElement).querySelector('cover-slides')!;
  const slidesAtScroll: number[] = [];
  // Notes how many slides exist when the scroll is asked for: 1 would mean it came before the
  // section was rendered.
  slides.scrollTo = () => void slidesAtScroll.push(slides.childElementCount);

  slides.querySelector('button')!.click();
  await fixture.whenStable();

  expect(slidesAtScroll).toEqual([2]);
});

it('takes no second tap as it turns: what comes under the finger may buy something', async () => {
  const fixture = TestBed.createComponent(LateSecondSlide);
  TestBed.runInInjectionContext(restAfterChange);
  document.body.append(fixture.nativeElement as HTMLElement);
  await fixture.whenStable();

  (fixture.nativeElement as HTMLElement).querySelector('button')!.click();

  // Nothing is awaited after the tap, so the class must already be set when the click returns.
  expect(document.body.classList).toContain('takes-no-tap');
});
