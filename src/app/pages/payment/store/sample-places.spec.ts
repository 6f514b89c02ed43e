/*
 * Checks that case is ignored, a leading blank counts and a blank text finds everything.
 */
import { placesWith } from './sample-places';

it('finds places by the text as it was typed', () => {
  expect(placesWith('LO')).toEqual(['Barcelona', 'Florence', 'London', 'Los Angeles', 'Oslo']);
  // The blank must match as well, so Athens and Amsterdam are not found.
  expect(placesWith(' a')).toEqual(['Buenos Aires', 'Los Angeles']);
  expect(placesWith('  ')).toHaveLength(37);
});
