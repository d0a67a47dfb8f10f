/** Begins the key of all that is read of what a company writes to its clients: a write refreshes what lies below. */
export function conversationsKey(companyId: string): string[] {
  return ['conversations', companyId];
}
