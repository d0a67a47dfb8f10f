import type { BookingStatus } from '#/modules/agenda';
import { agendaBooking } from '#/testing/agenda-booking';

import { clientStats, clientVisits, filterHistory, splitVisits, visitsByMonth } from './client-visits';
import { clientDebt, clientsWithDebt, pendingOf } from './debts';

const TODAY = '2026-03-02';
const TOMORROW = '2026-03-03';

/** A booking for 30 of the visit «v», written as «2026-03-02 10:00 confirmed». */
function booking(text: string, finalPrice: number | null = null) {
  const [date = '', time, status] = text.split(' ');
  const changes = { date, status: status as BookingStatus, bookingGroupId: 'v', finalPrice };
  return agendaBooking(text, `${time}-12:00`, changes);
}

test.each([
  ['10:00 attended 30', ['2026-03-01 10:00 completed', '2026-03-01 11:00 no-show']],
  ['11:00 attended 30', ['2026-03-01 10:00 cancelled', '2026-03-01 11:00 completed']],
  ['10:00 upcoming 30', ['2026-03-02 11:00 no-show', '2026-03-02 10:00 confirmed']],
  ['10:00 unmarked 60', ['2026-03-01 11:00 scheduled', '2026-03-01 10:00 scheduled']],
  ['10:00 no-show 0', ['2026-03-01 11:00 cancelled', '2026-03-01 10:00 no-show']],
  ['10:00 cancelled 0', ['2026-03-03 11:00 cancelled', '2026-03-03 10:00 cancelled']],
  ['09:00 upcoming 30', ['2026-03-01 10:00 cancelled', '2026-03-03 09:00 scheduled']],
])('a visit is %s with %j', (expected, texts) => {
  const [visit] = clientVisits(
    texts.map((text) => booking(text)),
    TODAY,
  );
  expect(`${visit!.startTime} ${visit!.status} ${visit!.total}`).toBe(expected);
  expect(visit!.bookings[0]).toMatchObject({ date: visit!.date, startTime: visit!.startTime });
});

test('what was settled on counts, also when that is nothing', () => {
  const bookings = [booking('2026-03-01 10:00 completed', 0), booking('2026-03-01 11:00 completed', 12.5)];
  expect(clientVisits(bookings, TODAY)[0]!.total).toBe(12.5);
});

test('the next visit and the latest one come first; the history goes by month', () => {
  const dates = [TOMORROW, '2026-02-09', '2026-01-20', TODAY, '2026-03-01', '2026-02-11'];
  const visits = clientVisits(
    dates.map((date) => {
      const status = date < TODAY ? 'completed' : 'scheduled';
      return agendaBooking(date, '10:00-11:00', { date, status });
    }),
    TODAY,
  );
  const { upcoming, past } = splitVisits(visits);
  expect(upcoming.map(({ date }) => date)).toEqual([TODAY, TOMORROW]);
  expect(visitsByMonth(past).map(({ month, visits: some }) => [month, some.length])).toEqual([
    ['2026-03', 1],
    ['2026-02', 2],
    ['2026-01', 1],
  ]);
  expect(filterHistory(past, 'no-show')).toEqual([]);
  expect(clientStats(visits)).toEqual({ visits: 4, lastVisit: '2026-03-01', noShows: 0 });
});

test('a client owes what is left of each visit, the oldest first', () => {
  const charge = (bookingGroupId: string, serviceDate: string, remaining: number, clientId = 'ana') => ({
    bookingGroupId,
    serviceDate,
    remaining,
    clientId: clientId || null,
    transactionId: '',
    totalCharged: 50,
    totalPaid: 50 - remaining,
  });
  const charges = [
    charge('b', '2026-02-01', 20),
    charge('a', '2026-02-01', 10.5),
    charge('c', '2026-01-01', 0.25),
    charge('d', '2026-01-01', 0),
    charge('e', '2026-01-01', -5, 'luis'),
    charge('f', '2026-01-01', 5, ''),
  ];
  expect(pendingOf(charges, 'ana').map(({ bookingGroupId }) => bookingGroupId)).toEqual(['c', 'a', 'b']);
  expect(clientDebt(charges, 'ana')).toBe(30.75);
  expect([...clientsWithDebt(charges)]).toEqual(['ana']);
});
