/** Zero or more; not-a-number is none. */
export function isAmount(value: number): boolean {
  return value >= 0;
}
