/** Begins the key of everything that is read of a company's promotions. */
export function promotionsKey(companyId: string): string[] {
  return ['promotions', companyId];
}
