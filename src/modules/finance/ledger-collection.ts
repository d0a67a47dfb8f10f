/** What the server calls everything of the ledger in its change notices. */
export const LEDGER_COLLECTION = 'ledger';
