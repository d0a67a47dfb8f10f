import { agendaBooking } from '#/testing/agenda-booking';
import { catalogService } from '#/testing/catalog-service';

import { artistServices, durationFor } from './artist-services';
import { localBookingDetail } from './booking-detail';
import { editStart, preselectedEmployee } from './booking-start';

test('an artist offers the services of the catalog; an edited booking keeps its length with its service', () => {
  const terms = (serviceId: string) => ({ serviceId, price: 40, durationMinutes: 60 });
  const catalog = {
    categories: [],
    services: [catalogService('color'), catalogService('cut')],
    employees: [{ id: 'ana', name: 'Ana', photoBlobId: null, services: ['cut', 'gone', 'color'].map(terms) }],
  };
  const offered = artistServices(catalog, 'ana');
  expect(offered).toEqual([
    { ...terms('cut'), name: 'cut' },
    { ...terms('color'), name: 'color' },
  ]);
  expect([artistServices(catalog, null), artistServices(null, 'ana')]).toEqual([[], []]);

  const { edit } = editStart(agendaBooking('1', '10:00-10:25'));
  expect(offered.map((service) => durationFor(service, edit))).toEqual([25, 60]);
});

test('a form chooses who was asked for, or the only one', () => {
  expect(preselectedEmployee('bea', ['ana', 'bea'])).toBe('bea');
  expect(preselectedEmployee('bea', ['ana'])).toBe('ana');
  expect(preselectedEmployee('eva', ['ana', 'bea'])).toBeNull();
});

test('the stored bookings tell of a visit, the one that was asked for first', () => {
  const rows = [
    agendaBooking('third', '11:00-12:00', { bookingGroupId: 'visit' }),
    agendaBooking('asked', '10:00-10:45', { bookingGroupId: 'visit', price: 25 }),
    agendaBooking('other', '08:00-09:00'),
    agendaBooking('first', '09:00-10:00', { bookingGroupId: 'visit' }),
  ];
  const detail = localBookingDetail('asked', rows);
  expect(detail).toMatchObject({ id: 'asked', catalogPrice: 25, durationMinutes: 45 });
  expect(detail?.services.map(({ id }) => id)).toEqual(['asked', 'first', 'third']);
  expect(localBookingDetail('gone', rows)).toBeNull();
});
