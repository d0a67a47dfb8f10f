/** Begins the key of everything that is read of a company's register and ledger: a write refreshes what lies below. */
export function cashKey(companyId: string): string[] {
  return ['cash', companyId];
}
