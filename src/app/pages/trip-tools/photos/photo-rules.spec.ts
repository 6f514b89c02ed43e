/*
 * Checks the four rules of the feed as tables of input and expected result, with neither Angular
 * nor a device involved.
 */
import { downloadAddress, photosOfType, sharedFileName, sharedText } from './photo-rules';

describe('the photo feed', () => {
  // Type 0 keeps all four photos, including the one of type 3 and the one without a type; 1 and 2
  // match exactly.
  it.each([
    [0, [1, 2, 3, undefined]],
    [1, [1]],
    [2, [2]],
  ])('filters by type %i', (typeId, types) => {
    const photos = [{ type: 1 }, { type: 2 }, { type: 3 }, {}];
    expect(photosOfType(photos, typeId).map(({ type }) => type)).toEqual(types);
  });

  // Dots in a folder, a query, a fragment or the host must not pass for an extension.
  it.each([
    ['https://f.example/a.b/festa.png', 'imageShare.png'],
    ['https://f.example/a.jpeg?v=1.2/x', 'imageShare.jpeg'],
    ['https://f.example/a.webp#1.2', 'imageShare.webp'],
    ['https://f.example/a.b/foto', 'imageShare.jpg'],
    ['https://f.example', 'imageShare.jpg'],
    ['https://f.example/a.%2F..', 'imageShare.jpg'],
  ])('keeps %s as %s', (url, name) => expect(sharedFileName(url)).toBe(name));

  // A `%20` that is there already stays, while a bare `%` becomes `%25`.
  it.each([
    ['/festa%20branca.jpg', '/festa%20branca.jpg'],
    ['/praia é 100%.jpg?a=[1]&b=%2f', '/praia%20%C3%A9%20100%25.jpg?a=%5B1%5D&b=%2f'],
    ['/a%2520b%zz', '/a%2520b%25zz'],
  ])('downloads %s from %s', (url, address) => expect(downloadAddress(url)).toBe(address));

  it.each([
    ['iOS', 'Luau', 'Luau: https://f.example/a.jpg'],
    ['iOS', undefined, 'https://f.example/a.jpg'],
    ['Android', 'Luau', 'Luau'],
  ] as const)('on %s shares the caption %s', (platform, caption, text) => {
    expect(sharedText(platform, caption, 'https://f.example/a.jpg')).toBe(text);
  });
});
