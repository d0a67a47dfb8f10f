import type { BookingStart } from '#/modules/agenda';
import { dateParameter, timeParameter } from '#/ui/format/address-parameters';

/** What an address may say of a new booking. */
export interface NewBookingParameters {
  date?: string;
  time?: string;
  employeeId?: string;
  bookingGroupId?: string;
  clientId?: string;
  clientName?: string;
  clientPhone?: string;
}

/** A visit is joined only together with its client. */
export function newBookingStart(parameters: NewBookingParameters, today: string): BookingStart {
  const { date, time, employeeId, bookingGroupId, clientId, clientName, clientPhone } = parameters;
  const client =
    clientId && clientName ? { id: clientId, name: clientName, phone: clientPhone || null } : undefined;
  return {
    date: dateParameter(date) ?? today,
    startTime: timeParameter(time) ?? undefined,
    employeeId: employeeId || undefined,
    client,
    bookingGroupId: client && (bookingGroupId || undefined),
  };
}
