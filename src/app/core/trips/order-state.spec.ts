import { decisiveStatus } from './order-state';

describe('the order that counts', () => {
  it.each([
    ['none', [], undefined],
    ['cancelled, then bought again', [859, 860], 859],
    ['paid, and a later attempt cancelled', [860, 859], 859],
    ['the newer of two that are under way', [858, 1358], 858],
    ['only cancelled ones', [860, 860], 860],
    ['an unknown status hides no paid order', [7, 879], 879],
  ])('%s', (_, newestFirst, status) => {
    expect(decisiveStatus(newestFirst.map((statusId) => ({ statusId })))).toBe(status);
  });
});
