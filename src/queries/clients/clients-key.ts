/** Begins the key of everything that is read of a company's clients: a write refreshes what lies below. */
export function clientsKey(companyId: string): string[] {
  return ['clients', companyId];
}
