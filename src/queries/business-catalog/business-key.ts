/** Begins the key of everything that is read of a business's own catalog: a write refreshes what lies below. */
export function businessKey(companyId: string): string[] {
  return ['business', companyId];
}
