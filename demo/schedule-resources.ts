import { z } from 'zod';

import { daysBetween, shiftDate } from '../src/ui/format/calendar';

import type { Schedule } from './records';

/** Unlike other times of the day, it may be its end. */
const Time = z
  .string()
  .regex(/^(([01]\d|2[0-3]):[0-5]\d|24:00)(:00)?$/)
  .transform((time) => time.slice(0, 5));
const Weekday = z.int().min(0).max(6);
const Count = z.int().positive();
const employeeId = z.string().nullable();
const hours = { startTime: Time, endTime: Time };
/** Both are null for the whole day. */
const partOfDay = { startTime: Time.nullable(), endTime: Time.nullable() };

const inOrder = ({ startTime, endTime }: { startTime: string | null; endTime: string | null }) =>
  startTime === null || endTime === null ? startTime === endTime : startTime < endTime;

export const BusinessHoursBody = z
  .object({
    ...hours,
    slotIntervalMinutes: Count,
    bookingWindowMonths: Count,
    allowsMultipleBookings: z.boolean(),
    maxBookingsPerRequest: Count,
    maxBookingsForNewClients: Count,
  })
  .refine(inOrder);

const Closure = z.object({ dayOfWeek: Weekday, employeeId, ...partOfDay }).refine(inOrder);
const WorkOverride = z
  .object({ employeeId: z.string(), date: z.iso.date().nullable(), dayOfWeek: Weekday.nullable(), ...hours })
  .refine((override) => inOrder(override) && (override.date === null) !== (override.dayOfWeek === null));
const HoursRange = z
  .object({
    daysOfWeek: z.array(Weekday).min(1),
    ...hours,
    appliesToCalendarView: z.boolean(),
    appliesToBooking: z.boolean(),
  })
  .refine(inOrder);

const Absence = z
  .object({
    employeeId,
    type: z.string(),
    date: z.iso.date(),
    ...partOfDay,
    description: z.string().nullable(),
    untilDate: z.iso.date().nullish(),
  })
  .refine((absence) => inOrder(absence) && absence.date <= (absence.untilDate ?? absence.date));

export interface ScheduleRow {
  id: string;
  employeeId?: string | null;
  startTime: string | null;
}

interface ScheduleResource {
  list: Exclude<keyof Schedule, 'businessHours'>;
  /** Gives one row, or one for each day. */
  Body: z.ZodType<Omit<ScheduleRow, 'id'>[]>;
  rightTo: (action: 'create' | 'update' | 'delete') => string;
  /** How a change is refused that leaves a booking out. */
  conflict?: string;
  deletionConflict?: string;
}

/** The lists of a company's schedule, by their names in the addresses. */
export const SCHEDULE_RESOURCES: Record<string, ScheduleResource> = {
  holidays: {
    list: 'dayOffs',
    Body: Absence.transform(({ untilDate, ...absence }) =>
      Array.from({ length: daysBetween(absence.date, untilDate ?? absence.date) }, (_, day) => ({
        ...absence,
        date: shiftDate(absence.date, day),
      })),
    ),
    rightTo: (action) => `holidays.${action}`,
    conflict: 'ABSENCE_OVERLAPS_BOOKINGS',
  },
  'weekly-closures': {
    list: 'weeklyClosures',
    Body: Closure.transform((row) => [row]),
    rightTo: (action) => `weekly-closures.${action}`,
    conflict: 'WEEKLY_CLOSURE_OVERLAPS_BOOKINGS',
  },
  'employee-work-overrides': {
    list: 'workOverrides',
    Body: WorkOverride.transform((row) => [row]),
    rightTo: (action) => `weekly-closures.${action}`,
    conflict: 'HOURS_LEAVE_BOOKINGS_OUTSIDE',
    deletionConflict: 'HOURS_LEAVE_BOOKINGS_OUTSIDE',
  },
  'calendar-view-hours-ranges': {
    list: 'hoursRanges',
    Body: HoursRange.transform((row) => [row]),
    rightTo: () => 'business-hours.update',
  },
};
