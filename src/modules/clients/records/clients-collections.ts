/** What the server calls the collections in its change notices. */
export const CLIENTS_COLLECTIONS = {
  clients: 'clients',
  packages: 'clientPackages',
  packageTemplates: 'packageTemplates',
  waitlist: 'waitlist',
  /** What is owed follows from all that is paid. */
  pendingCharges: 'ledger',
} as const;
