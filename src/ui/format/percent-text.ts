/** The number of a percentage as people write it. */
export function percentText(value: number): string {
  return String(value).replace('.', ',');
}
