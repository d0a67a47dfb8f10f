import { create } from 'zustand';

import { readCompanySession } from './read-company-session';
import {
  ACTING_PERSONALLY,
  type ActingAccount,
  type ActiveAccount,
  type CompanyAccount,
  type CompanySession,
  type LoadedAccounts,
} from './types';

interface Accounts {
  /** The list of companies has come, or failed to; false asks for it. */
  loaded: boolean;
  /** The list or the chosen company's session failed to come: worth another try. */
  loadFailed: boolean;
  /** The account to act as is known. */
  resolved: boolean;
  companies: readonly CompanyAccount[];
  active: ActiveAccount;
  /** The latest one. It acts only while its company is the active account: see `useActingCompanySession`. */
  companySession: CompanySession | null;
}

interface AccountsState extends Accounts {
  /** Takes what the device knows, unless something newer has come. */
  setInitial(account: ActingAccount): void;
  setAll(accounts: LoadedAccounts): void;
  setAccountsFailed(): void;
  setActive(active: ActiveAccount, companySession: CompanySession | null): void;
  /** Takes the rights that a renewed token brings, if it is of the company held. */
  setRights(staffAccessToken: string): void;
  setDisabledModules(companyId: string, codes: readonly string[]): void;
  reset(): void;
  reload(): void;
  /** Asks again for what failed to come, and for nothing else. */
  reloadFailed(): void;
}

const NOTHING_KNOWN: Accounts = {
  loaded: false,
  loadFailed: false,
  resolved: false,
  companies: [],
  ...ACTING_PERSONALLY,
};

export const useAccountsStore = create<AccountsState>()((set) => ({
  ...NOTHING_KNOWN,

  setInitial: (account) => set((state) => (state.resolved ? state : { ...account, resolved: true })),

  setAll: ({ companies, active, companySession = null }) =>
    set((state) => ({
      companies,
      ...(active && { active, companySession: renewed(state.companySession, companySession) }),
      loaded: true,
      loadFailed: !active,
      resolved: true,
    })),

  setAccountsFailed: () =>
    set(({ resolved }) => ({
      ...(resolved ? {} : NOTHING_KNOWN),
      loaded: true,
      loadFailed: true,
      resolved: true,
    })),

  setActive: (active, companySession) =>
    set((state) => ({
      active,
      companySession: companySession ?? state.companySession,
      // Whatever the device or a running load would still say, the person has chosen.
      resolved: true,
    })),

  setRights: (staffAccessToken) =>
    set((state) => {
      const next = readCompanySession(staffAccessToken);
      const isHeld = next !== null && next.companyId === state.companySession?.companyId;
      return isHeld ? { companySession: renewed(state.companySession, next) } : state;
    }),

  setDisabledModules: (companyId, codes) =>
    set((state) => {
      const held = state.companySession;
      if (held?.companyId !== companyId || haveSameCodes(held.disabledModules, codes)) return state;
      return { companySession: { ...held, disabledModules: codes } };
    }),

  reset: () => set(NOTHING_KNOWN),

  reload: () => set({ loaded: false }),

  reloadFailed: () => set((state) => (state.loadFailed ? { loaded: false } : state)),
}));

/**
 * The session held has the company's modules as they are now, a new one as they were when its token was made.
 * One that says nothing new leaves the held object in place, or else all business screens would draw again.
 */
function renewed(held: CompanySession | null, next: CompanySession | null): CompanySession | null {
  if (!next || held?.companyId !== next.companyId) return next;
  const session = { ...next, disabledModules: held.disabledModules };
  return JSON.stringify(session) === JSON.stringify(held) ? held : session;
}

function haveSameCodes(some: readonly string[], others: readonly string[]): boolean {
  return [...some].sort().join() === [...others].sort().join();
}
