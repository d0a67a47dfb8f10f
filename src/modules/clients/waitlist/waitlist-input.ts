import { InvalidWaitlistError } from '#/modules/clients/errors';
import type { StaffWaitlistInput } from '#/modules/clients/records/waitlist-schemas';

/** A waiting list ends within its day. */
const LAST_TIME = '23:59';

/** `now` is the company's date and time (YYYY-MM-DDTHH:MM). */
export function waitlistInput(input: StaffWaitlistInput, now: string): StaffWaitlistInput {
  if (!input.clientId) throw new InvalidWaitlistError('client');
  if (!input.serviceId) throw new InvalidWaitlistError('service');
  const toTime = input.toTime > LAST_TIME ? LAST_TIME : input.toTime;
  const from = `${input.fromDate}T${input.fromTime}`;
  if (`${input.toDate}T${toTime}` <= from) throw new InvalidWaitlistError('range');
  if (from <= now) throw new InvalidWaitlistError('past');
  return { ...input, toTime };
}
