const PLACES = `Amsterdam, Athens, Bangkok, Barcelona, Berlin, Bogota, Buenos Aires, Cairo, Dublin, Edinburgh, Florence,
  Geneva, Hanoi, Hong Kong, Istanbul, Jakarta, Kyoto, Lima, Lisbon, London, Los Angeles, Madrid, Montevideo, Nairobi,
  New York, Oslo, Paris, Prague, Quito, Rome, Santiago, Seoul, Sydney, Tokyo, Toronto, Vienna, Washington`.split(
  /,\s+/,
);

/** The sample's names that hold the text as it was typed, in any case; all of them for a blank one. */
export function placesWith(text: string): string[] {
  return text.trim() ? PLACES.filter((place) => place.toLowerCase().includes(text.toLowerCase())) : PLACES;
}
