/** Spread onto a view that stands for a value, lets the arrow keys step it. Phones have named actions for that. */
export function arrowKeys(_onStep: (direction: 1 | -1) => void): object {
  return {};
}
