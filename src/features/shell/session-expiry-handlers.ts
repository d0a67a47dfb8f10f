/** A company session is opened anew at most this often. */
export const COMPANY_RETRY_COOLDOWN_MS = 30_000;

interface SessionExpiryOptions {
  hasSession: () => boolean;
  signOut: () => Promise<void>;
  notifyExpired: () => void;
  dropCompanySession: () => Promise<void>;
  reloadAccounts: () => void;
  now?: () => number;
}

/** What follows when the server no longer accepts a session. One rejection usually comes with many others. */
export function createSessionExpiryHandlers(options: SessionExpiryOptions) {
  const { hasSession, signOut, notifyExpired, dropCompanySession, reloadAccounts, now = Date.now } = options;
  let isSigningOut = false;
  let isDroppingCompany = false;
  let companyDroppedAt = -Infinity;

  return {
    async onClientRejected(): Promise<void> {
      if (isSigningOut || !hasSession()) return;
      isSigningOut = true;
      try {
        await signOut();
        notifyExpired();
      } finally {
        isSigningOut = false;
      }
    },

    /** The person stays signed in, and the accounts ask for a new company session. */
    async onCompanyRejected(): Promise<void> {
      if (isDroppingCompany || !hasSession()) return;
      if (now() - companyDroppedAt < COMPANY_RETRY_COOLDOWN_MS) return;
      isDroppingCompany = true;
      companyDroppedAt = now();
      try {
        await dropCompanySession();
        reloadAccounts();
      } finally {
        isDroppingCompany = false;
      }
    },
  };
}
