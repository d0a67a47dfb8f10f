import { COMPANY_RETRY_COOLDOWN_MS, createSessionExpiryHandlers } from './session-expiry-handlers';

function setUp() {
  const state = { hasSession: true, now: 0 };
  const calls: string[] = [];
  const handlers = createSessionExpiryHandlers({
    hasSession: () => state.hasSession,
    signOut: async () => {
      calls.push('sign out');
      await Promise.resolve();
      state.hasSession = false;
    },
    notifyExpired: () => calls.push('tell'),
    dropCompanySession: async () => void calls.push('drop company'),
    reloadAccounts: () => calls.push('reload accounts'),
    now: () => state.now,
  });
  return { state, calls, handlers };
}

test('a burst of client rejections signs out once and tells it once', async () => {
  const { calls, handlers } = setUp();
  await Promise.all([handlers.onClientRejected(), handlers.onClientRejected(), handlers.onClientRejected()]);
  await handlers.onClientRejected();
  expect(calls).toEqual(['sign out', 'tell']);
});

test('staff rejections only renew the company session, with a pause between', async () => {
  const { state, calls, handlers } = setUp();
  const renewal = ['drop company', 'reload accounts'];
  await Promise.all([handlers.onCompanyRejected(), handlers.onCompanyRejected()]);
  state.now = COMPANY_RETRY_COOLDOWN_MS - 1;
  await handlers.onCompanyRejected();
  expect(calls).toEqual(renewal);

  state.now = COMPANY_RETRY_COOLDOWN_MS;
  await handlers.onCompanyRejected();
  expect(calls).toEqual([...renewal, ...renewal]);

  state.hasSession = false;
  state.now *= 3;
  await handlers.onCompanyRejected();
  expect(calls).toEqual([...renewal, ...renewal]);
});
