import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { createCashModule } from '#/modules/cash/create-cash-module';
import { RecurringExpenseGoneError } from '#/modules/cash/errors';
import { loopbackServer } from '#/testing/loopback-server';

import type { CashMovementInput, EmployeeMovementInput, RecurringInput } from './ledger-inputs';

const ledger = loopbackServer();
const rowStore = new SqliteRowStore();
const token = `.${btoa(JSON.stringify({ companyId: 'salon' }))}.`;

/** As the app finds it when it starts. */
function openBook() {
  const client = new HttpClient(ledger.url, { getValidAccessToken: async () => token });
  const clients = { staffHttpClient: client, ledgerHttpClient: client, ledgerBaseUrl: ledger.url };
  return createCashModule({ ...clients, rowStore }, {} as never);
}

type Book = ReturnType<typeof openBook>;

const page = (changed: object[], others: object = {}) => ({
  body: { changed, removedIds: [], syncedAt: 't1', nextCursor: null, ...others },
});
const movement = (id: string, date: string) => ({
  id,
  date,
  createdAt: `${date}T10:00`,
  type: 5,
  amount: -10,
  description: id,
  paymentMethod: 0,
  transactionId: id,
});
const earnings = { today: 1, thisWeek: 2, thisMonth: 3, previousWeek: 4, previousMonth: 5 };

/** Luz's account. The requests whose address holds one of the texts fail. */
function answerExcept(...failing: string[]) {
  ledger.answer = ({ url }) => {
    if (failing.some((part) => url.includes(part))) return { status: 500 };
    if (url.includes('/earnings-summary')) return { body: earnings };
    if (url.includes('/balance')) return { body: { balance: -30 } };
    if (url.includes('/cutoffs')) return page([{ id: 'c', date: '2026-01-31', remainingBalance: 5 }]);
    const [, month = ''] = /from=(\d+-\d+)/.exec(url) ?? [];
    return page([movement(`${month} first`, `${month}-01`), movement(`${month} last`, `${month}-28`)]);
  };
}

const syncAccount = (book: Book, month: string) =>
  book.syncArtistAccountUseCase.execute('salon', 'luz', '2026-03-05', month);
const storedAccount = (book: Book, month: string) =>
  book.getLocalArtistAccountUseCase.execute('salon', 'luz', month);
const idsOf = (account: { movements: { id: string }[] } | null) => account?.movements.map(({ id }) => id);
const LINES = 'ledger-lines:v1:salon:employee:luz';
const FEBRUARY = ['2026-02 last', '2026-02 first'];
const MARCH = ['2026-03 last', '2026-03 first'];

beforeEach(async () => {
  await rowStore.clearOthers('', '');
  answerExcept();
});

test('an artist’s account holds a month at a time, and what is known of it without a network', async () => {
  const book = openBook();
  expect(await storedAccount(book, '2026-03')).toBeNull();
  const account = await syncAccount(book, '2026-03');
  expect(account).toMatchObject({ earnings, balance: -30, cutoffs: [{ remainingBalance: 5 }] });
  expect(account.isPartlyOld).toBe(false);
  expect(idsOf(account)).toEqual(MARCH);
  expect(await storedAccount(openBook(), '2026-03')).toEqual(account);
  expect(await storedAccount(openBook(), '2026-02')).toEqual({
    ...account,
    movements: [],
  });

  expect(idsOf(await syncAccount(book, '2026-02'))).toEqual(FEBRUARY);
  expect((await rowStore.readAll(LINES)).rows).toHaveLength(2);
  // March was seen before, and hasn't become a month in which nothing moved.
  expect(idsOf(await storedAccount(book, '2026-03'))).toEqual(MARCH);
  // Nor are they another artist's.
  await book.syncArtistAccountUseCase.execute('salon', 'ines', '2026-03-05', '2026-02');
  expect(idsOf(await book.getLocalArtistAccountUseCase.execute('salon', 'ines', '2026-03'))).toEqual([]);
});

test('two months that are asked for at once each get their own lines', async () => {
  const book = openBook();
  const answer = ledger.answer;
  let answerNumbers = () => {};
  ledger.answer = async (request) => {
    if (request.url.includes('/balance')) await new Promise<void>((done) => (answerNumbers = done));
    return answer(request);
  };
  const march = syncAccount(book, '2026-03');
  const february = syncAccount(book, '2026-02');
  // By the time that the slowest part comes, February's lines have taken the place of March's.
  const isReplaced = async () => (await rowStore.readAll(LINES)).syncedAt?.includes('2026-02');
  while (!(await isReplaced())) await new Promise(setImmediate);
  answerNumbers();
  expect([idsOf(await march), idsOf(await february)]).toEqual([MARCH, FEBRUARY]);
});

test('a month whose lines nobody knows is no month without movements', async () => {
  const book = openBook();
  await syncAccount(book, '2026-03');
  answerExcept('party-movements');
  expect(idsOf(await syncAccount(book, '2026-03'))).toEqual(MARCH);
  await expect(syncAccount(book, '2026-02')).rejects.toMatchObject({
    status: 500,
  });
});

test('numbers that fail stay what they were; only when nothing comes does it fail', async () => {
  const book = openBook();
  answerExcept('/earnings-summary');
  const first = await syncAccount(book, '2026-03');
  expect(first).toMatchObject({ earnings: null, balance: null, cutoffs: [{}], isPartlyOld: true });
  answerExcept();
  await syncAccount(book, '2026-03');
  answerExcept('/earnings-summary', '/cutoffs');
  expect(await syncAccount(book, '2026-03')).toMatchObject({
    earnings,
    balance: -30,
    cutoffs: [{}],
    isPartlyOld: true,
  });
  answerExcept('/');
  await expect(syncAccount(book, '2026-03')).rejects.toThrow('earnings-summary');
});

test('the business’s lines are kept for each period, and none is left out', async () => {
  const book = openBook();
  await book.syncBusinessLinesUseCase.execute('salon', 'month', '2026-03-01', '2026-03-31');
  await book.syncBusinessLinesUseCase.execute('salon', 'today', '2026-03-01', '2026-03-01');
  const params = new URL(ledger.requests[0]!.url, ledger.url).searchParams;
  expect(Object.fromEntries(params)).toEqual({ partyType: '0', from: '2026-03-01', to: '2026-03-31' });
  const stored = (from: string, to: string) =>
    book.getLocalBusinessLinesUseCase.execute('salon', 'month', from, to);
  expect(await stored('2026-03-02', '2026-03-31')).toMatchObject([
    { id: '2026-03 last', type: 'repaymentToArtist', paymentMethod: 'cash' },
  ]);
  // April hasn't been read, which is not to say that nothing has moved.
  expect(await stored('2026-04-01', '2026-04-30')).toBeNull();

  ledger.answer = () => page([{ ...movement('m', '2026-03-01'), amount: null }]);
  const sync = book.syncBusinessLinesUseCase.execute('salon', 'month', '2026-03-01', '2026-03-31');
  await expect(sync).rejects.toThrow('amount');
});

test('a report is kept for just its days, and whole or not at all', async () => {
  const report = {
    serviceIncome: [],
    otherIncome: [],
    expenses: [],
    serviceIncomeTotal: 5,
    otherIncomeTotal: 0,
    expensesTotal: 0,
    total: 5,
  };
  ledger.answer = () => ({ body: report });
  const book = openBook();
  await book.syncMovementsReportUseCase.execute('salon', '2026-03-04', '2026-03-04');
  await book.syncMovementsReportUseCase.execute('salon', '2026-03-01', '2026-03-31');
  expect(await book.syncMovementsReportUseCase.execute('salon', '2026-03-05', '2026-03-05')).toEqual(report);
  expect(await book.getLocalMovementsReportUseCase.execute('salon', '2026-03-01', '2026-03-31')).toEqual(
    report,
  );
  expect(await book.getLocalMovementsReportUseCase.execute('salon', '2026-03-02', '2026-03-05')).toBeNull();

  ledger.answer = () => ({ body: { ...report, total: undefined } });
  await expect(book.syncMovementsReportUseCase.execute('salon', '2026-03-05', '2026-03-05')).rejects.toThrow(
    'total',
  );
  expect(await book.getLocalMovementsReportUseCase.execute('salon', '2026-03-05', '2026-03-05')).toEqual(
    report,
  );
});

test('recurring expenses come in one page, whatever it says of another', async () => {
  const book = openBook();
  const rent = {
    id: 'rent',
    description: 'Rent',
    amount: 900,
    frequency: 1,
    nextDueDate: '2026-04-01',
    paymentMethod: 9,
    isActive: true,
  };
  ledger.answer = () => page([rent], { nextCursor: 'c' });
  expect(await book.getLocalRecurringUseCase.execute('salon')).toBeNull();
  expect(await book.syncRecurringUseCase.execute('salon')).toMatchObject([
    { frequency: 'monthly', paymentMethod: null },
  ]);
  ledger.answer = () => page([], { removedIds: ['rent'] });
  expect(await book.syncRecurringUseCase.execute('salon')).toEqual([]);
  expect(await book.getLocalRecurringUseCase.execute('salon')).toEqual([]);
  expect(ledger.requests.map(({ url }) => url)).toEqual([
    '/api/recurring-expenses',
    '/api/recurring-expenses?since=t1',
  ]);
});

const paid: CashMovementInput = {
  kind: 'expense',
  date: '2026-03-05',
  amount: 20,
  paymentMethod: 'card',
  description: ' Soap ',
  thirdPartyFunds: true,
};
const rent: RecurringInput = {
  description: 'Rent',
  amount: 900,
  frequency: 'weekly',
  dueDate: '2024-06-01',
  paymentMethod: 'cash',
  isActive: false,
};
const loan: EmployeeMovementInput = {
  employeeId: 'luz',
  employeeName: 'Luz',
  date: '2026-03-05',
  amount: 20,
  description: 'Loan',
  kind: 'loan',
  paymentMethod: null,
  addCutoff: false,
};
const add = (book: Book, changes: Partial<CashMovementInput> = {}) =>
  book.addCashMovementUseCase.execute('salon', { ...paid, ...changes }, 'key');
const plan = (book: Book, changes: Partial<RecurringInput> = {}) =>
  book.saveRecurringUseCase.execute('salon', { id: null, input: { ...rent, ...changes } }, 'key');
const register = (book: Book, changes: Partial<EmployeeMovementInput> = {}) =>
  book.registerEmployeeMovementUseCase.execute('salon', { ...loan, ...changes }, null, 'key');

const cash = { date: '2026-03-05', amount: 20, paymentMethod: 1, description: 'Soap' };
const recurring = { description: 'Rent', amount: 900, frequency: 0, paymentMethod: 0 };
const lent = {
  employeeId: 'luz',
  employeeName: 'Luz',
  date: '2026-03-05',
  amount: 20,
  description: 'Loan',
  kind: 0,
  paymentMethod: 0,
  addCutoff: false,
};

test.each<[string, object, (book: Book) => Promise<unknown>]>([
  ['POST /api/transactions/expenses', { ...cash, isThirdPartyFunds: true }, (book) => add(book)],
  ['POST /api/transactions/cash-injections', cash, (book) => add(book, { kind: 'income' })],
  [
    'POST /api/transactions/cash-injections/a%2Fb/cancel',
    { date: '2026-03-06' },
    (book) => book.cancelCashMovementUseCase.execute('salon', 'income', 'a/b', '2026-03-06', 'key'),
  ],
  ['POST /api/recurring-expenses', { ...recurring, firstDueDate: '2024-06-01' }, (book) => plan(book)],
  ['POST /api/transactions/employee-movements', lent, (book) => register(book)],
  [
    'POST /api/transactions/employee-movements',
    { ...lent, kind: 3, paymentMethod: null },
    (book) => register(book, { kind: 'offsetCommission', paymentMethod: 'card' }),
  ],
  [
    'POST /api/transactions/employee-movements/t/cancel',
    { date: '2026-03-06' },
    (book) => book.cancelEmployeeMovementUseCase.execute('salon', 't', '2026-03-06', 'key'),
  ],
])('%s gets %j, once for each key', async (request, body, write) => {
  ledger.answer = () => ({ body: { transactionId: 't' } });
  await write(openBook());
  const [{ method, url, body: sent, headers }] = ledger.requests as [(typeof ledger.requests)[number]];
  expect([`${method} ${url}`, JSON.parse(sent)]).toEqual([request, body]);
  expect(headers['idempotency-key']).toBe('key');
});

test('a recurring expense is changed as the ledger has it by now, or not at all', async () => {
  const book = openBook();
  const stored = { ...recurring, id: 'rent', nextDueDate: '2024-06-01', isActive: true };
  ledger.answer = () => page([stored]);
  await book.syncRecurringUseCase.execute('salon');
  const pause = () =>
    book.saveRecurringUseCase.execute('salon', { id: 'rent', input: { isActive: false } }, 'key');

  // The ledger has entered it since, and a colleague has raised it.
  const newest = { ...recurring, amount: 950, nextDueDate: '2024-07-01' };
  ledger.answer = ({ method }) => (method === 'GET' ? page([{ ...stored, ...newest }]) : {});
  await pause();
  const { method, url, body, headers } = ledger.requests.at(-1)!;
  expect([`${method} ${url}`, headers['idempotency-key']]).toEqual([
    'PUT /api/recurring-expenses/rent',
    'key',
  ]);
  expect(JSON.parse(body)).toEqual({ ...newest, isActive: false });

  ledger.requests = [];
  ledger.answer = ({ method: asked }) => (asked === 'GET' ? { status: 503 } : {});
  await expect(pause()).rejects.toMatchObject({ status: 503 });
  ledger.answer = () => page([], { removedIds: ['rent'] });
  await expect(pause()).rejects.toThrow(RecurringExpenseGoneError);
  expect(ledger.requests.map((request) => request.method)).toEqual(['GET', 'GET']);
});

test.each<[string, (book: Book) => Promise<unknown>]>([
  ['amount', (book) => add(book, { amount: 0 })],
  ['description', (book) => register(book, { description: ' ' })],
  ['date', (book) => plan(book, { dueDate: '2024-6-1' })],
])('nothing is sent with an invalid %s', async (field, write) => {
  await expect(write(openBook())).rejects.toMatchObject({ name: 'InvalidLedgerInputError', field });
  expect(ledger.requests).toEqual([]);
});

test('whoever corrects a movement of which nobody knows whether it was written down isn’t told that it wasn’t', async () => {
  const book = openBook();
  // Somebody on the way answers in the ledger's place.
  ledger.answer = () => ({ body: {} });
  await expect(add(book)).rejects.toThrow(UnknownOutcomeError);
  ledger.answer = () => ({ status: 409, body: { code: 'IDEMPOTENCY_KEY_REUSED' } });
  await expect(add(book, { amount: 30 })).rejects.toThrow(UnknownOutcomeError);
  expect(new Set(ledger.requests.map(({ headers }) => headers['idempotency-key']))).toEqual(new Set(['key']));
}, 10_000);

test('a movement stands when its photo can’t be sent', async () => {
  ledger.answer = ({ url }) =>
    url.endsWith('/t/attachment') ? { status: 500 } : { body: { transactionId: 't' } };
  const photo = { uri: 'file:///a.jpg', fileName: 'a.jpg', mimeType: 'image/jpeg' };
  const result = await openBook().registerEmployeeMovementUseCase.execute('salon', loan, photo, 'key');
  expect(result).toEqual({ transactionId: 't', attachmentFailed: true });
  expect(ledger.requests).toHaveLength(2);
});
