const LOCK = 'quorvane.main-tab';
const ROLE_KEY = 'quorvane.tab-role';
/** How long a page that is reloading waits for its former self to let go. */
const RELOAD_WAIT_MS = 2000;

let role: Promise<boolean> | null = null;

/**
 * One tab at a time is the main one: it keeps its database and sign-in on the device. Any other is a visit of its
 * own, which another person can use beside it, and forgets its data when it is closed. A tab keeps its role.
 */
export function isMainTab(): Promise<boolean> {
  role ??= decideRole();
  return role;
}

async function decideRole(): Promise<boolean> {
  if (!navigator.locks) return true;
  const former = sessionStorage.getItem(ROLE_KEY);
  const isMain = former !== 'other' && (await holdLock(former === 'main'));
  sessionStorage.setItem(ROLE_KEY, isMain ? 'main' : 'other');
  return isMain;
}

/** Tells whether the lock was had; it is then held until the page is gone. */
function holdLock(wait: boolean): Promise<boolean> {
  return new Promise((resolve) => {
    navigator.locks
      .request(
        LOCK,
        wait ? { signal: AbortSignal.timeout(RELOAD_WAIT_MS) } : { ifAvailable: true },
        (lock) => {
          resolve(lock !== null);
          return lock ? new Promise(() => {}) : undefined;
        },
      )
      .catch(() => resolve(false));
  });
}
