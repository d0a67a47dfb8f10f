import type { Visit, VisitStatus } from './schemas';
import { splitVisits } from './split-visits';

const visit = (id: string, status: VisitStatus, date: string, startTime = '10:00') =>
  ({ id, status, date, startTime }) as Visit;

test('only open visits from today on are still to come, soonest first; the others are latest first', () => {
  const { upcoming, past } = splitVisits(
    [
      visit('tomorrow', 'pending', '2026-03-06'),
      visit('today, late', 'confirmed', '2026-03-05', '18:00'),
      visit('today, early', 'pending', '2026-03-05', '08:00'),
      visit('yesterday, early', 'pending', '2026-03-04', '08:00'),
      visit('yesterday, late', 'confirmed', '2026-03-04', '18:00'),
      visit('last year', 'completed', '2025-12-31'),
      visit('cancelled', 'cancelled', '2026-03-06'),
      visit('missed', 'noShow', '2026-03-05'),
    ],
    new Date(2026, 2, 5, 23, 59),
  );
  expect(upcoming.map(({ id }) => id)).toEqual(['today, early', 'today, late', 'tomorrow']);
  expect(past.map(({ id }) => id)).toEqual([
    'cancelled',
    'missed',
    'yesterday, late',
    'yesterday, early',
    'last year',
  ]);
});
