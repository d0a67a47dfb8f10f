export type ClientModeEntry = 'waiting' | 'client' | 'ask' | 'enter-company';

interface ClientModeEntryInputs {
  /** The accounts have been known at some point. */
  accountsKnown: boolean;
  hasCompanySession: boolean;
  /** A company was acted for when the accounts became known. */
  arrivedInCompanyMode: boolean;
  /** Without its query. */
  pathname: string;
  /** The person was asked and stays in company mode. */
  choseToStay: boolean;
}

/** What somebody at a personal address gets to see. An ordinary start, at "/", neither waits nor asks. */
export function clientModeEntry(inputs: ClientModeEntryInputs): ClientModeEntry {
  const isLink = inputs.pathname !== '/';
  if (!inputs.accountsKnown && isLink) return 'waiting';
  if (!inputs.hasCompanySession) return 'client';
  if (inputs.arrivedInCompanyMode && isLink && !inputs.choseToStay) return 'ask';
  return 'enter-company';
}
