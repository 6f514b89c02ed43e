import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CoverSlides } from './cover-slides';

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
  slides.scrollTo = () => void slidesAtScroll.push(slides.childElementCount);

  slides.querySelector('button')!.click();
  await fixture.whenStable();

  expect(slidesAtScroll).toEqual([2]);
});
