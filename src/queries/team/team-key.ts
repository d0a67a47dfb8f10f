/** Begins the key of everything that is read of a company's squads and roles. */
export function teamKey(companyId: string): string[] {
  return ['team', companyId];
}
