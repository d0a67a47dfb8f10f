/** Whose account the ledger is asked about. */
export const PARTY_TYPE = { business: 0, employee: 1, client: 2 };
