/*
 * Checks when a virtual meeting can be entered and how the address for its frame is put together.
 */
import { canEnter, videoLink } from './meeting-rules';

// The status is compared as a number, so "1" counts like 1, while a missing one becomes NaN and
// equals nothing.
it.each([
  [{ it_status: 1 }, true],
  [{ it_status: '1' }, true],
  [{ it_status: 0 }, false],
  [{ it_status: 2 }, false],
  [{}, false],
  [null, false],
])('the virtual meeting %j can be entered: %s', (reuniaoVirtural, open) => {
  expect(canEnter({ reuniaoVirtural })).toBe(open);
});

it.each([
  ['https://video.example/sala', 'https://video.example/sala?transparent=0'],
  ['https://video.example/sala?id=3', 'https://video.example/sala?id=3&transparent=0'],
  [null, undefined],
])('the address %s is shown as %s', (vc_url_digital, link) => {
  expect(videoLink({ reuniaoVirtural: { vc_url_digital } })).toBe(link);
});
