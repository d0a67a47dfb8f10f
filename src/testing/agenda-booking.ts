import type { AgendaBooking } from '#/modules/agenda';

/** A booking of Monday, 2 March 2026, at hours such as «10:00-11:00». */
export function agendaBooking(
  id: string,
  hours: string,
  changes: Partial<AgendaBooking> = {},
): AgendaBooking {
  const [startTime = '', endTime = ''] = hours.split('-');
  return {
    id,
    date: '2026-03-02',
    startTime,
    endTime,
    employeeId: 'ana',
    serviceId: 'cut',
    status: 'scheduled',
    bookingGroupId: id,
    clientId: 'client',
    clientName: 'Client',
    clientPhone: '',
    price: 30,
    finalPrice: null,
    description: null,
    ...changes,
  };
}
