/** Spread onto a view, has keys do something while the focus is in it. Phones have no use for it. */
export function keyPresses(_actions: Readonly<Record<string, () => void>>): object {
  return {};
}
