/** Begins the key of all figures of a company: whatever moves money refreshes what lies below. */
export function financeKey(companyId: string): string[] {
  return ['finance', companyId];
}
