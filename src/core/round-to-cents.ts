/** An exact half goes up, for negative amounts too. Never gives −0, which would be shown as "-0". */
export function roundToCents(amount: number): number {
  return Math.round(amount * 100) / 100 + 0;
}
