/**
 * Where the cursor stands once a text is shown otherwise than it was typed: behind the same characters as before.
 * `kept` gives those characters of a part of the text that no change concerns.
 */
export function cursorPlace(
  typed: string,
  cursor: number,
  shown: string,
  kept: (part: string) => string,
): number {
  const before = kept(typed.slice(0, cursor)).length;
  let place = 0;
  while (place < shown.length && kept(shown.slice(0, place)).length < before) place++;
  return place;
}
