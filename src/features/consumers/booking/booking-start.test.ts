import { setEmployee, startWith } from '#/modules/booking-flow';
import { catalogService } from '#/testing/catalog-service';
import { toIsoDate } from '#/ui/format/calendar';

import { bookingStart } from './booking-start';

// Midnight won't come between the drafts.
jest.useFakeTimers();

const cut = catalogService('cut');
const terms = { price: 25, durationMinutes: 40 };
const mia = { id: 'mia', name: 'Mia', photoBlobId: null };
const catalog = {
  categories: [],
  services: [cut, catalogService('color')],
  employees: [
    { ...mia, services: [{ serviceId: 'cut', ...terms }] },
    { id: 'leo', name: 'Leo', photoBlobId: null, services: [{ serviceId: 'color', ...terms }] },
  ],
};
const draft = startWith(cut, toIsoDate(new Date()));
const employeeGone = 'quorvane.booking.repeat-employee-gone';
const serviceGone = 'quorvane.booking.repeat-service-gone';

test.each([
  ['nothing asked for', {}, { draft: null, notice: null }],
  ['an artist alone', { employeeId: 'mia' }, { draft: null, notice: null }],
  ['a service', { serviceId: 'cut' }, { draft, notice: null }],
  [
    'both',
    { serviceId: 'cut', employeeId: 'mia' },
    { draft: setEmployee(draft, 'cut', { ...mia, ...terms }), notice: null },
  ],
])('%s: starts from the stored catalog', (_case, askedFor, start) => {
  expect(bookingStart(askedFor, catalog, false)).toEqual(start);
});

test.each([
  [
    'the artist does other services',
    { serviceId: 'cut', employeeId: 'leo' },
    { draft, notice: employeeGone },
  ],
  ['no such service', { serviceId: 'old', employeeId: 'mia' }, { draft: null, notice: serviceGone }],
])('%s: says so once the server was asked', (_case, askedFor, start) => {
  expect(bookingStart(askedFor, catalog, false)).toBeNull();
  expect(bookingStart(askedFor, catalog, true)).toEqual(start);
});
