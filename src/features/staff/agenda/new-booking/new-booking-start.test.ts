import { newBookingStart } from './new-booking-start';

const client = { clientId: 'ana', clientName: 'Ana' };

test.each([
  [
    { date: '2026-03-05', time: '10:30', employeeId: 'marta' },
    { date: '2026-03-05', startTime: '10:30', employeeId: 'marta' },
  ],
  [{ date: '2026-13-45', time: '99:99', employeeId: '' }, { date: '2026-03-02' }],
  [
    { ...client, clientPhone: '' },
    { date: '2026-03-02', client: { id: 'ana', name: 'Ana', phone: null } },
  ],
  [
    { ...client, clientPhone: '57300', bookingGroupId: 'visit' },
    { date: '2026-03-02', client: { id: 'ana', name: 'Ana', phone: '57300' }, bookingGroupId: 'visit' },
  ],
  [{ clientId: 'ana', bookingGroupId: 'visit' }, { date: '2026-03-02' }],
])('%p begins with %p', (parameters, start) => {
  expect(newBookingStart(parameters, '2026-03-02')).toEqual(start);
});
