/** Spread onto a view, has a mouse's wheel step a value while the pointer is over it. Phones have no wheel. */
export function wheelSteps(_onStep: (steps: number) => void): object {
  return {};
}
