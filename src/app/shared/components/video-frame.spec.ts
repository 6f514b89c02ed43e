/*
 * Checks which addresses VideoFrame turns into an iframe and which it refuses.
 */
import { TestBed } from '@angular/core/testing';
import { VideoFrame } from './video-frame';

describe('VideoFrame', () => {
  it.each([
    [' https://video.example/1?transparent=0', 'https://video.example/1?transparent=0'],
    ['//video.example/1', 'https://video.example/1'],
    ['javascript:alert(1)', undefined],
    ['data:text/html,<script>alert(1)</script>', undefined],
    ['undefined?transparent=0', undefined],
    [null, undefined],
  ])('given %j, loads %j', async (url, loaded) => {
    const fixture = TestBed.createComponent(VideoFrame);
    fixture.componentRef.setInput('url', url);
    // The input has to reach the template before the DOM is read.
    await fixture.whenStable();
    // A refused address draws no iframe, so the optional chain gives the undefined that those rows
    // expect.
    expect((fixture.nativeElement as HTMLElement).querySelector('iframe')?.src).toBe(loaded);
  });
});
