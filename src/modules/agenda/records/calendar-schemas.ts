import { z } from 'zod';

import { CountedDate, CountedTime } from '#/core/sync/counted-times';
import { wholeList } from '#/core/sync/whole-list';

import type { AgendaArtist, AgendaService, CalendarLists } from './types';

const Weekday = z.int().min(0).max(6);
const Count = z.int().positive();

export const DayOffDtoSchema = z.object({
  id: z.string(),
  type: z.string(),
  date: CountedDate,
  employeeId: z.string().nullable(),
  startTime: CountedTime.nullable(),
  endTime: CountedTime.nullable(),
  description: z.string().nullable(),
});

const COMMISSION_TYPES = ['percentage', 'fixed'] as const;

const ArtistServiceDtoSchema = z.object({
  serviceId: z.string(),
  priceOverride: z.number().nullable(),
  durationOverrideMinutes: z.number().nullable().default(null),
  commissionValue: z.number().nullable(),
  commissionType: z.literal([0, 1]).transform((code) => COMMISSION_TYPES[code]),
});

const AgendaArtistDtoSchema = z
  .object({
    id: z.string(),
    name: z.string(),
    color: z.string().nullable(),
    photoBlobId: z.string().nullable(),
    isActive: z.boolean(),
    services: z.array(ArtistServiceDtoSchema).default([]),
    /** Null without a sign-in of their own. */
    access: z
      .object({ phone: z.string().nullable().default(null) })
      .nullable()
      .default(null),
  })
  .transform(({ access, ...artist }): AgendaArtist => ({ ...artist, phone: access?.phone ?? null }));

const AdminServiceDtoSchema = z
  .object({
    id: z.string(),
    name: z.string(),
    shortCode: z.string().nullable().default(null),
    price: z.number(),
    isActive: z.boolean().default(true),
  })
  .transform(({ shortCode, ...service }): AgendaService => {
    const code = shortCode?.trim() || service.name.slice(0, 3).toUpperCase();
    return { ...service, shortCode: code.slice(0, 10) };
  });

const WeeklyClosureDtoSchema = z.object({
  id: z.string(),
  dayOfWeek: Weekday,
  employeeId: z.string().nullable(),
  startTime: CountedTime.nullable(),
  endTime: CountedTime.nullable(),
});

const WorkOverrideDtoSchema = z.object({
  id: z.string(),
  employeeId: z.string(),
  date: CountedDate.nullable(),
  dayOfWeek: Weekday.nullable(),
  startTime: CountedTime,
  endTime: CountedTime,
});

const CalendarViewRangeDtoSchema = z.object({
  id: z.string(),
  daysOfWeek: z.array(Weekday),
  startTime: CountedTime,
  endTime: CountedTime,
  appliesToCalendarView: z.boolean(),
  appliesToBooking: z.boolean().default(false),
});

const BusinessHoursDtoSchema = z.object({
  startTime: CountedTime,
  endTime: CountedTime,
  slotIntervalMinutes: Count,
  bookingWindowMonths: Count.default(3),
  allowsMultipleBookings: z.boolean().default(false),
  maxBookingsPerRequest: Count.default(1),
  maxBookingsForNewClients: Count.default(1),
});

const CatalogEntryDtoSchema = z
  .object({ key: z.string(), value: z.string() })
  .transform(({ key, value }) => ({ key, label: value }));

/** The company lists under the server's names. Without one closure, its day would pass for open. */
export const CALENDAR_LIST_SCHEMAS = {
  employees: z.array(AgendaArtistDtoSchema),
  services: z.array(AdminServiceDtoSchema),
  weeklyClosures: wholeList(WeeklyClosureDtoSchema),
  workOverrides: wholeList(WorkOverrideDtoSchema),
  businessHours: BusinessHoursDtoSchema,
  calendarViewHoursRanges: wholeList(CalendarViewRangeDtoSchema),
  holidayTypes: z.array(CatalogEntryDtoSchema),
};

export type CalendarListName = keyof typeof CALENDAR_LIST_SCHEMAS;

export type ServerLists = { [Name in CalendarListName]: z.output<(typeof CALENDAR_LIST_SCHEMAS)[Name]> };

/** Those that tell when people work. */
export const SCHEDULE_LISTS = [
  'weeklyClosures',
  'workOverrides',
  'businessHours',
  'calendarViewHoursRanges',
] as const satisfies CalendarListName[];

/** A list that isn't held is empty. */
export function toCalendarLists(
  lists: { readonly [Name in CalendarListName]?: ServerLists[Name] | null },
  unread: readonly (typeof SCHEDULE_LISTS)[number][] = [],
): CalendarLists {
  const hoursRanges = lists.calendarViewHoursRanges ?? [];
  return {
    artists: lists.employees ?? [],
    weeklyClosures: lists.weeklyClosures ?? [],
    viewRanges: hoursRanges.filter(({ appliesToCalendarView }) => appliesToCalendarView),
    hoursRanges,
    workOverrides: lists.workOverrides ?? [],
    businessHours: lists.businessHours ?? null,
    absenceTypes: lists.holidayTypes ?? [],
    services: lists.services ?? [],
    unread: unread.map((name) => (name === 'calendarViewHoursRanges' ? 'hoursRanges' : name)),
  };
}
