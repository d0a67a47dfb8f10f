import type { AgendaBooking } from '#/modules/agenda';
import type { ChargeStatus } from '#/modules/cash/records/charge-schemas';
import { agendaBooking } from '#/testing/agenda-booking';

import { billingVisits } from './billing-visits';
import { dayCollections } from './day-collections';
import { balancesOfExtended, byDay, pendingTotal, pendingVisits } from './pending-visits';

const TODAY = '2026-03-02';

test('pending are the visits up to today that are not charged or not paid, each once', () => {
  const unbilled = (bookingGroupId: string, date: string, ...bookings: AgendaBooking[]) => ({
    bookingGroupId,
    date,
    clientId: 'ana',
    clientName: 'Ana',
    bookings,
  });
  const visits = pendingVisits({
    today: TODAY,
    clientName: (id) => (id === 'bea' ? 'Bea' : null),
    unbilled: [
      unbilled('nine', TODAY, agendaBooking('a', '09:00-10:00', { finalPrice: 0 })),
      unbilled(
        'ten',
        TODAY,
        agendaBooking('c', '11:00-12:00', { price: 0.2 }),
        agendaBooking('b', '10:00-11:00', { price: 0.1 }),
        agendaBooking('d', '12:00-13:00', { status: 'no-show' }),
      ),
      unbilled('tomorrow', '2026-03-03', agendaBooking('e', '10:00-11:00')),
      unbilled('cancelled', TODAY, agendaBooking('f', '10:00-11:00', { status: 'cancelled' })),
      unbilled('owed', TODAY, agendaBooking('g', '10:00-11:00')),
      unbilled('nearly paid', '2026-03-01', agendaBooking('h', '10:00-11:00')),
    ],
    balances: [
      { bookingGroupId: 'owed', date: TODAY, clientId: 'bea', totalPaid: 0, remaining: 5 },
      { bookingGroupId: 'nearly paid', date: '2026-03-01', clientId: null, totalPaid: 9, remaining: 0.001 },
      { bookingGroupId: 'ahead', date: '2026-03-04', clientId: null, totalPaid: 3, remaining: 7 },
    ],
  });
  const days = byDay(visits).map(({ date, items }) => [
    date,
    ...items.map((visit) => [visit.bookingGroupId, visit.clientName, visit.startTime, visit.amount].join()),
  ]);
  expect(days).toEqual([
    ['2026-03-04', 'ahead,,,7'],
    [TODAY, 'ten,Ana,10:00,0.3', 'nine,Ana,09:00,0', 'owed,Bea,,5'],
    ['2026-03-01', 'nearly paid,Ana,10:00,30'],
  ]);
  expect(visits[1]?.bookings.map(({ id }) => id)).toEqual(['b', 'c', 'd']);
  expect(pendingTotal(visits)).toBe(42.3);
  expect(visits.filter(({ isPartlyPaid }) => isPartlyPaid)).toEqual([visits[0]]);
});

/** What was paid of the visit's first service, and what is owed for it. */
const charged = (totalPaid: number, remainingBalance: number, ...chargedBookingIds: string[]) => ({
  transactionId: 't',
  totalCharged: totalPaid + remainingBalance,
  totalPaid,
  remainingBalance,
  chargedBookingIds,
});

test.each<[string, ChargeStatus | undefined, string, object]>([
  ['not charged', undefined, '09:15', { overdue: [{ amount: 48, state: 'none' }], collected: 0 }],
  ['not charged and about to begin', undefined, '10:01', { upcoming: [{ amount: 48 }], overdue: [] }],
  ['not charged and just beginning', undefined, '10:00', { overdue: [{ amount: 48 }], upcoming: [] }],
  [
    'paid in part',
    charged(20, 30, 'a', 'b'),
    '09:15',
    { overdue: [{ amount: 30, state: 'pending' }], collected: 20, expected: 50 },
  ],
  ['paid', charged(48, 0, 'a', 'b'), '09:15', { overdue: [], collected: 48, expected: 48 }],
  ['free', charged(0, 0, 'a', 'b'), '09:15', { overdue: [], collected: 0, expected: 0 }],
  [
    'paid before a service was added',
    charged(30.1, 0, 'a'),
    '09:15',
    { overdue: [{ amount: 18, state: 'pending' }], collected: 30.1, expected: 48.1 },
  ],
])('at ten o’clock a visit that is %s', (_case, status, startTime, expected) => {
  const bookings = [
    agendaBooking('a', `${startTime}-10:30`, { bookingGroupId: 'visit' }),
    agendaBooking('b', '10:30-11:00', { bookingGroupId: 'visit', price: 20, finalPrice: 18 }),
    agendaBooking('c', '10:30-11:00', { bookingGroupId: 'visit', status: 'no-show' }),
    agendaBooking('d', '10:30-11:00', { status: 'cancelled' }),
  ];
  const statusOf = (id: string) => (id === 'visit' ? status : undefined);
  expect(dayCollections(billingVisits(bookings, TODAY, statusOf), 600, statusOf)).toMatchObject(expected);
});

test('as long as nobody knows what was paid, nothing is owed, nor overdue', () => {
  const visits = billingVisits([agendaBooking('a', '09:15-10:00')], TODAY, null);
  expect(visits).toMatchObject([{ state: 'unread' }]);
  expect(dayCollections(visits, 600, null)).toMatchObject({
    overdue: [],
    upcoming: [],
    unread: [{ bookingGroupId: visits[0]!.bookingGroupId, amount: null }],
    overdueTotal: 0,
    collected: 0,
    expected: 0,
  });
});

test('a visit that was paid before a service was added owes that service, once its day has come', () => {
  const visit = (bookingGroupId: string, changes: Partial<AgendaBooking> = {}) => [
    agendaBooking('a', '10:00-11:00', { bookingGroupId, ...changes }),
    agendaBooking('b', '11:00-12:00', { bookingGroupId, price: 20, ...changes }),
    agendaBooking('c', '12:00-13:00', { bookingGroupId, status: 'no-show', ...changes }),
  ];
  const bookings = [
    ...visit('paid'),
    ...visit('owed'),
    ...visit('whole'),
    ...visit('never charged'),
    ...visit('tomorrow', { date: '2026-03-03' }),
  ];
  const statuses = new Map([
    ['paid', charged(30, 0, 'a')],
    ['owed', charged(25, 5, 'a')],
    ['whole', charged(50, 0, 'a', 'b')],
    ['never charged', charged(0, 0)],
    ['tomorrow', charged(30, 0, 'a')],
  ]);
  const about = { date: TODAY, clientId: 'client' };
  expect(balancesOfExtended(bookings, statuses, TODAY)).toEqual([
    { bookingGroupId: 'paid', totalPaid: 30, remaining: 20, ...about },
    { bookingGroupId: 'owed', totalPaid: 25, remaining: 25, ...about },
  ]);
});
