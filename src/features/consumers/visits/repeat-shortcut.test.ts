import type { Visit, VisitProcedure } from '#/modules/bookings';

import { repeatShortcuts } from './repeat-shortcut';

const now = new Date(2026, 2, 5, 12);
const procedure = { serviceId: 'cut', employeeId: 'ana', completed: true };
const visit = (date: string, fields: Partial<Visit> = {}, ...procedures: Partial<VisitProcedure>[]) =>
  ({
    companyId: 'c',
    companySlug: 'lumen',
    status: 'completed',
    date,
    procedures: (procedures.length ? procedures : [{}]).map((own) => ({ ...procedure, ...own })),
    ...fields,
  }) as Visit;

test('each choice shows once, with the date of its latest visit, and three at most', () => {
  const past = [
    visit('2026-03-04', {}, { employeeId: 'eva' }, {}),
    visit('2026-03-02'),
    visit('2026-03-01', { companyId: 'd' }),
    visit('2026-02-01', {}, { serviceId: 'colour' }),
  ];
  expect(repeatShortcuts(past, now).map(({ key, lastDate }) => `${key} ${lastDate}`)).toEqual([
    'c|cut|eva 2026-03-04',
    'c|cut|ana 2026-03-04',
    'd|cut|ana 2026-03-01',
  ]);
});

test.each([
  ['was completed today', visit('2026-03-05')],
  ['was cancelled', visit('2026-03-04', { status: 'cancelled' })],
  ['was at a company without an address', visit('2026-03-04', { companySlug: '' })],
  ['was not attended', visit('2026-03-04', {}, { completed: false })],
  ['names no service', visit('2026-03-04', {}, { serviceId: '' })],
  ['names no artist', visit('2026-03-04', {}, { employeeId: '' })],
])('a visit that %s gives no shortcut', (_, past) => {
  expect(repeatShortcuts([past], now)).toEqual([]);
});
