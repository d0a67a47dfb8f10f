/*
 * Runs the finance module against a SqliteRowStore and a loopback HTTP server, so that requests,
 * merging and storage are tested together. ANSWERS holds the body for each path, and answerExcept
 * chooses which paths fail with 403. Most tests sync, then compare what the sync returned with
 * what the local use case reads. The row store is shared by the whole file, while inSalon builds a
 * new module, so what a new module knows of earlier syncs has to come from the store.
 */
import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { clearUserData } from '#/core/query/clear-user-data';
import { loopbackServer } from '#/testing/loopback-server';

import { createFinanceModule } from './create-finance-module';

const ledger = loopbackServer();
const rowStore = new SqliteRowStore();
/**
 * Shaped like a JWT of which only the middle part is filled: the payload that names the company.
 */
const token = `.${btoa(JSON.stringify({ companyId: 'salon' }))}.`;
const client = () => new HttpClient(ledger.url, { getValidAccessToken: async () => token });
const inSalon = () =>
  createFinanceModule({ staffHttpClient: client(), ledgerHttpClient: client(), rowStore });

const earnings = { today: 1, thisWeek: 2, thisMonth: 3, previousWeek: 4, previousMonth: 5 };
const cash = { cash: 30, card: 70, credit: 0, total: 100, adjustment: 0, netTotal: 100 };
const register = {
  isOpen: true,
  isClosed: false,
  sessionId: 's',
  openingAmount: 0,
  currentExpectedAmount: 30,
};
const balances = [{ partyId: 'ana', partyName: 'Ana', balance: 20 }];
const stats = {
  mismatchCount: 0,
  mismatchTotal: 0,
  employeeRanking: [],
  averageTicket: 50,
  monthlyBalance: 80,
  newClientsCount: 1,
  returningClientsCount: 1,
};
const activity = { dailyTrend: [], recentMovements: [] };
const ANSWERS: Record<string, unknown> = {
  '/api/transactions/business-revenue-summary': earnings,
  '/api/transactions/today-cash-breakdown': cash,
  '/api/cash-register/status': register,
  '/api/transactions/balances': balances,
  '/api/transactions/business-dashboard-stats': stats,
  '/api/transactions/balance': { balance: 80 },
  '/api/transactions/my-earnings-summary': earnings,
  '/api/earnings-goals/mine': { monthlyAmount: null },
  '/api/transactions/my-recent-activity': activity,
};
/**
 * What a sync gives when everything arrives. The balance is the bare 80, taken out of the object
 * that the server answers with.
 */
const all = { revenue: earnings, cash, register, balances, stats, balance: 80 };

/** Those paths whose end is named fail. */
function answerExcept(...failing: string[]) {
  ledger.answer = ({ url }) => {
    const path = url.replace(/\?.*/, '');
    return failing.some((end) => path.endsWith(end)) ? { status: 403 } : { body: ANSWERS[path] };
  };
}

beforeEach(async () => {
  await rowStore.clearOthers('', '');
  answerExcept();
});

test('the figures of a business come by themselves; those that fail stay what they were', async () => {
  const { getLocalBusinessFinanceUseCase: local, syncBusinessFinanceUseCase: sync } = inSalon();
  expect(await local.execute('salon')).toBeNull();
  // Nothing was stored before, so the part that fails has no former value and becomes null, while
  // the others still come through.
  answerExcept('/balances');
  expect(await sync.execute('salon', '2024-06-05')).toEqual({ ...all, balances: null });
  const asked = ledger.requests.map(({ url }) => url.replace('/api/', ''));
  // Sorted, because the order in which the requests arrive isn't part of the contract. 2024-06-05
  // is a Wednesday, so its week runs from Monday the 3rd to Sunday the 9th.
  expect(asked.sort()).toEqual([
    'cash-register/status?date=2024-06-05',
    'transactions/balance?partyType=0',
    'transactions/balances?partyType=1',
    'transactions/business-dashboard-stats?weekFrom=2024-06-03&weekTo=2024-06-09&monthFrom=2024-06-01&monthTo=2024-06-30',
    'transactions/business-revenue-summary?date=2024-06-05',
    'transactions/today-cash-breakdown?date=2024-06-05',
  ]);
  answerExcept('');
  await expect(sync.execute('salon', '2024-06-05')).rejects.toMatchObject({ status: 403 });
  expect(await local.execute('salon', '2024-06-05')).toEqual({ ...all, balances: null });
  // The register stored for this same day stands in for the one that fails, and isPartlyOld says
  // so. The balances, null until now, arrive this time.
  answerExcept('/status');
  expect(await sync.execute('salon', '2024-06-05')).toEqual({ ...all, isPartlyOld: true });
});

test('yesterday’s takings and register are never taken for today’s', async () => {
  const { getLocalBusinessFinanceUseCase: local, syncBusinessFinanceUseCase: sync } = inSalon();
  await sync.execute('salon', '2024-06-04');
  // Cash and register belong to a single day, so those of the 4th are dropped when the 5th is
  // asked for; the other figures stay.
  expect(await local.execute('salon', '2024-06-05')).toEqual({ ...all, cash: null, register: null });
  answerExcept('/today-cash-breakdown');
  // The failed cash becomes null rather than the amount of the 4th, and since nothing old is
  // shown, isPartlyOld is absent.
  expect(await sync.execute('salon', '2024-06-05')).toEqual({ ...all, cash: null });
  expect(await local.execute('salon', '2024-06-05')).toEqual({ ...all, cash: null });
});

test('a company that keeps no balances with its artists isn’t asked for them', async () => {
  const { getLocalBusinessFinanceUseCase: local, syncBusinessFinanceUseCase: sync } = inSalon();
  await sync.execute('salon', '2024-06-05', false);
  expect(ledger.requests).toHaveLength(5);
  // An empty list, not null: null stands for figures that are missing, and here none are expected.
  expect(await local.execute('salon')).toEqual({ ...all, balances: [] });
});

test('what another version of the app has stored counts as missing when it can’t be read', async () => {
  const { getLocalBusinessFinanceUseCase: local, syncBusinessFinanceUseCase: sync } = inSalon();
  await sync.execute('salon', '2024-06-05');
  // The stored value lacks the fields that stats need. Only that part may become null; the rows
  // beside it must still be read.
  await rowStore.put('finance:salon:business', [['stats', '{"id":"stats","value":{"tickets":1}}']]);
  expect(await local.execute('salon')).toEqual({ ...all, stats: null });
});

test('a goal is above zero, and no sync that began before it was set brings back the former one', async () => {
  const finance = inSalon();
  for (const amount of [0, -5, NaN]) {
    const refusal = { name: 'InvalidEarningsGoalError', message: 'INVALID_EARNINGS_GOAL' };
    await expect(finance.setEarningsGoalUseCase.execute('salon', 'ana', amount)).rejects.toMatchObject(
      refusal,
    );
  }
  // Zero, a negative amount and NaN are all refused before any request goes out.
  expect(ledger.requests).toEqual([]);

  let answerFormer = () => {};
  ledger.answer = ({ method, url, body }) => {
    if (method === 'PUT') return { body: JSON.parse(body) };
    const answer = { body: ANSWERS[url.replace(/\?.*/, '')] };
    // Holds back the answer with the former goal until answerFormer is called, so that the test
    // decides when it arrives; the other answers come at once.
    return url.endsWith('/mine') ? new Promise((done) => (answerFormer = () => done(answer))) : answer;
  };
  const sync = finance.syncMyFinanceUseCase.execute('salon', 'ana', '2024-06-05');
  // Waits until all three requests of the sync have reached the server. Without this the goal
  // could be set before the sync has begun, and the race would go untested.
  while (ledger.requests.length < 3) await new Promise(setImmediate);
  expect(await finance.setEarningsGoalUseCase.execute('salon', 'ana', 500)).toBe(500);
  answerFormer();
  // The late answer carries no goal (null), yet the 500 that was set meanwhile has to win, both in
  // the result and in the store.
  expect(await sync).toEqual({ earnings, goal: 500, activity });
  expect(await finance.getLocalMyFinanceUseCase.execute('salon', 'ana')).toEqual({
    earnings,
    goal: 500,
    activity,
  });
});

test('a goal alone is no snapshot', async () => {
  const finance = inSalon();
  await finance.setEarningsGoalUseCase.execute('salon', 'ana', 500);
  // Earnings and activity have never been synced, so there is nothing to show yet, even though a
  // goal was set.
  expect(await finance.getLocalMyFinanceUseCase.execute('salon', 'ana')).toBeNull();
});

test('nothing of a company is left on the device when somebody signs out during the sync', async () => {
  const { syncBusinessFinanceUseCase: sync } = inSalon();
  let wipe: Promise<void> | undefined;
  ledger.answer = async ({ url }) => {
    // The first request starts the wipe and the others await the same promise, so every answer
    // reaches the sync after the data has been cleared.
    await (wipe ??= clearUserData());
    return { body: ANSWERS[url.replace(/\?.*/, '')] };
  };
  await expect(sync.execute('salon', '2024-06-05')).rejects.toMatchObject({ name: 'PersonLeftError' });
  // Refusing the sync isn't enough: a late write would bring back the company's figures, so no
  // finance collection may exist.
  expect(await rowStore.collections('finance:')).toEqual([]);
});
