import { artistBalances } from './artist-balances';
import { type EmployeeMovementKind, suggestedAmount } from './employee-movements';
import {
  cancelKind,
  expensesAndIncome,
  paidToArtists,
  periodRange,
  splitBusinessLines,
  thirdPartyTransactions,
} from './ledger-lines';
import { type LedgerLine, type LineType, lineTypeFromCode, type RecurringExpense } from './ledger-schemas';
import { sortRecurring } from './recurring-expenses';
import { validateMovement } from './validate-movement';

function line(type: LineType | null, changes: Partial<LedgerLine> = {}): LedgerLine {
  return {
    id: 'l',
    date: '2026-03-02',
    createdAt: 't',
    type,
    amount: 10,
    description: '',
    paymentMethod: null,
    transactionId: 't',
    isReversal: false,
    isReversed: false,
    ...changes,
  };
}

test('a line of a type that the app doesn’t know has none', () => {
  expect([0, 10, 11, -1].map(lineTypeFromCode)).toEqual(['serviceCharge', 'cashInjection', null, null]);
});

test.each([
  ['expense', line('expense')],
  ['income', line('cashInjection')],
  ['employee', line('repaymentFromArtistCommissionOffset')],
  [null, line('commission')],
  [null, line(null)],
  [null, line('expense', { isReversed: true })],
  [null, line('expense', { isReversal: true })],
])('is cancelled as %s: %j', (kind, cancelled) => {
  expect(cancelKind(cancelled)).toBe(kind);
});

test('what somebody else has paid is cancelled on the side of the expense', () => {
  const lines = [
    line('expense'),
    line('cashInjection'),
    line('cashInjection', { transactionId: 'income' }),
    line('expense', { transactionId: 'own' }),
  ];
  const thirdParty = thirdPartyTransactions(lines);
  expect([...thirdParty]).toEqual(['t']);
  expect(lines.map((each) => cancelKind(each, thirdParty))).toEqual(['expense', null, 'income', 'expense']);
});

test('the business’s lines are split into what it took and what it paid, to the cent', () => {
  const lines = [
    line('clientPayment', { amount: 500 }),
    line('expense', { amount: -0.1, createdAt: 't1' }),
    line('repaymentToArtist', { amount: -0.2, createdAt: 't3' }),
    line('adjustment', { amount: 0, createdAt: 't2' }),
  ];
  expect(splitBusinessLines(lines)).toEqual({
    otherIncome: [lines[3]],
    expenses: [lines[2], lines[1]],
    otherIncomeTotal: 0,
    expensesTotal: -0.3,
  });
  expect(paidToArtists(lines)).toBe(0.2);
  expect(paidToArtists([])).toBe(0);
});

test('what the business paid and took by itself comes to a net, with what was taken back', () => {
  const lines = [
    line('clientPayment', { amount: 500 }),
    line('expense', { amount: -0.3, isReversed: true, createdAt: 't1' }),
    line('repaymentToArtist', { amount: -20 }),
    line('cashInjection', { amount: 0.1, createdAt: 't2' }),
    line('expense', { amount: 0.3, isReversal: true, createdAt: 't3' }),
  ];
  expect(expensesAndIncome(lines)).toEqual({ movements: [lines[4], lines[3], lines[1]], net: 0.1 });
});

test.each([
  ['today', '2028-02-06', '2028-02-06', '2028-02-06'],
  ['week', '2028-02-06', '2028-01-31', '2028-02-06'],
  ['month', '2028-02-06', '2028-02-01', '2028-02-29'],
] as const)('%s of %s goes from %s to %s', (period, today, from, to) => {
  expect(periodRange(period, today)).toEqual({ from, to });
});

test('what is paused comes after all that is due', () => {
  const due = (id: string, nextDueDate: string, isActive = true): RecurringExpense => ({
    id,
    description: '',
    amount: 1,
    frequency: 'weekly',
    nextDueDate,
    paymentMethod: null,
    isActive,
  });
  const sorted = sortRecurring([
    due('paused', '2026-01-01', false),
    due('b', '2027-01-01'),
    due('a', '2026-02-01'),
  ]);
  expect(sorted.map(({ id }) => id)).toEqual(['a', 'b', 'paused']);
});

test.each([
  [0, 'rent', 'amount'],
  [NaN, 'rent', 'amount'],
  [1, '  ', 'description'],
  [1, 'a'.repeat(501), 'description'],
])('%s for %j is refused for its %s', (amount, description, field) => {
  const refusal = { name: 'InvalidLedgerInputError', message: `invalid ledger input: ${field}` };
  expect(() => validateMovement({ amount, description })).toThrow(expect.objectContaining(refusal));
});

test('500 characters are not too many', () => {
  expect(() => validateMovement({ amount: 1, description: 'a'.repeat(500) })).not.toThrow();
});

test.each<[EmployeeMovementKind, number | null, number | null]>([
  ['repayment', 20, 20],
  ['repayment', -20, null],
  ['artistReturnsCash', -20, 20],
  ['offsetCommission', -20, 20],
  ['offsetCommission', 0, null],
  ['loan', 50, null],
  ['repayment', null, null],
])('%s with a balance of %s begins with %s', (kind, balance, amount) => {
  expect(suggestedAmount(kind, balance)).toBe(amount);
});

test('an artist who has left stays among the balances as long as something is owed', () => {
  const artists = ['Eva', 'Ana', 'Luz', 'Sol'].map((name) => ({ id: name, name, isActive: name < 'F' }));
  const balances = [
    { partyId: 'Luz', balance: -5 },
    { partyId: null, balance: 9 },
  ];
  expect(artistBalances(artists, balances)).toEqual([
    { employeeId: 'Ana', name: 'Ana', balance: 0 },
    { employeeId: 'Eva', name: 'Eva', balance: 0 },
    { employeeId: 'Luz', name: 'Luz', balance: -5 },
  ]);
});
