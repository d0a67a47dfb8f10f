import { z } from 'zod';

import { withoutSeconds } from './booking-schemas';
import type {
  AgendaArtist,
  AgendaService,
  BusinessHours,
  CalendarLists,
  DayOff,
  HoursRange,
  ViewRange,
  WeeklyClosure,
  WorkOverride,
} from './types';

const Weekday = z.int().min(0).max(6);
const Count = z.int().positive();

export const DayOffDtoSchema = z.object({
  id: z.string(),
  type: z.string(),
  date: z.string(),
  employeeId: z.string().nullable(),
  startTime: z.string().nullable(),
  endTime: z.string().nullable(),
  description: z.string().nullable(),
});

const ArtistServiceDtoSchema = z.object({
  serviceId: z.string(),
  priceOverride: z.number().nullable(),
  durationOverrideMinutes: z.number().nullable().default(null),
  commissionValue: z.number().nullable(),
  commissionType: z.literal([0, 1]),
});

const AgendaArtistDtoSchema = z.object({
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
});

const AdminServiceDtoSchema = z.object({
  id: z.string(),
  name: z.string(),
  shortCode: z.string().nullable().default(null),
  price: z.number(),
  isActive: z.boolean().default(true),
});

const WeeklyClosureDtoSchema = z.object({
  id: z.string(),
  dayOfWeek: Weekday,
  employeeId: z.string().nullable(),
  startTime: z.string().nullable(),
  endTime: z.string().nullable(),
});

export const WorkOverrideDtoSchema = z.object({
  id: z.string(),
  employeeId: z.string(),
  date: z.string().nullable(),
  dayOfWeek: Weekday.nullable(),
  startTime: z.string(),
  endTime: z.string(),
});

const CalendarViewRangeDtoSchema = z.object({
  id: z.string(),
  daysOfWeek: z.array(Weekday),
  startTime: z.string(),
  endTime: z.string(),
  appliesToCalendarView: z.boolean(),
  appliesToBooking: z.boolean().default(false),
});

const BusinessHoursDtoSchema = z.object({
  startTime: z.string(),
  endTime: z.string(),
  slotIntervalMinutes: Count,
  bookingWindowMonths: Count.default(3),
  allowsMultipleBookings: z.boolean().default(false),
  maxBookingsPerRequest: Count.default(1),
  maxBookingsForNewClients: Count.default(1),
});

const CatalogEntryDtoSchema = z.object({ key: z.string(), value: z.string() });

/** What a creation answers; the rest is in the next sync. */
export const CreatedDtoSchema = z.object({ id: z.string() });

/** The company lists under the server's names. */
const LIST_SCHEMAS = {
  employees: z.array(AgendaArtistDtoSchema),
  services: z.array(AdminServiceDtoSchema),
  weeklyClosures: z.array(WeeklyClosureDtoSchema),
  workOverrides: z.array(WorkOverrideDtoSchema),
  businessHours: BusinessHoursDtoSchema,
  calendarViewHoursRanges: z.array(CalendarViewRangeDtoSchema),
  holidayTypes: z.array(CatalogEntryDtoSchema),
};

export type CalendarListName = keyof typeof LIST_SCHEMAS;

/** Fails for a list that can't be read. */
export function checkCalendarList(list: string, data: unknown): void {
  LIST_SCHEMAS[list as CalendarListName].parse(data);
}

/** From the lists as the server sent them; one may be missing or null. */
export function toCalendarLists(lists: Readonly<Record<string, unknown>>): CalendarLists {
  const read = <Name extends CalendarListName>(name: Name) =>
    lists[name] == null
      ? null
      : (LIST_SCHEMAS[name].parse(lists[name]) as z.infer<(typeof LIST_SCHEMAS)[Name]>);
  const ranges = read('calendarViewHoursRanges') ?? [];
  const hours = read('businessHours');
  return {
    artists: read('employees')?.map(toArtist) ?? [],
    weeklyClosures: read('weeklyClosures')?.map(toWeeklyClosure) ?? [],
    viewRanges: ranges.filter(({ appliesToCalendarView }) => appliesToCalendarView).map(toViewRange),
    hoursRanges: ranges.map(toHoursRange),
    workOverrides: read('workOverrides')?.map(toWorkOverride) ?? [],
    businessHours: hours && toBusinessHours(hours),
    absenceTypes: read('holidayTypes')?.map(({ key, value }) => ({ key, label: value })) ?? [],
    services: read('services')?.map(toService) ?? [],
  };
}

export const toDayOff = (dto: z.infer<typeof DayOffDtoSchema>): DayOff => withShortTimes(dto);

export const toWeeklyClosure = (dto: z.infer<typeof WeeklyClosureDtoSchema>): WeeklyClosure =>
  withShortTimes(dto);

export const toWorkOverride = (dto: z.infer<typeof WorkOverrideDtoSchema>): WorkOverride =>
  withShortTimes(dto);

export const toHoursRange = (dto: z.infer<typeof CalendarViewRangeDtoSchema>): HoursRange =>
  withShortTimes(dto);

export function toViewRange(dto: z.infer<typeof CalendarViewRangeDtoSchema>): ViewRange {
  const { daysOfWeek, startTime, endTime } = toHoursRange(dto);
  return { daysOfWeek, startTime, endTime };
}

export const toBusinessHours = (dto: z.infer<typeof BusinessHoursDtoSchema>): BusinessHours =>
  withShortTimes(dto);

function withShortTimes<Item extends { startTime: string | null; endTime: string | null }>(item: Item): Item {
  const { startTime, endTime } = item;
  return {
    ...item,
    startTime: startTime && withoutSeconds(startTime),
    endTime: endTime && withoutSeconds(endTime),
  };
}

function toArtist({ access, services, ...artist }: z.infer<typeof AgendaArtistDtoSchema>): AgendaArtist {
  return {
    ...artist,
    phone: access?.phone ?? null,
    services: services.map((terms) => ({
      ...terms,
      commissionType: terms.commissionType === 0 ? 'percentage' : 'fixed',
    })),
  };
}

function toService(service: z.infer<typeof AdminServiceDtoSchema>): AgendaService {
  const shortCode = service.shortCode?.trim() || service.name.slice(0, 3).toUpperCase();
  return { ...service, shortCode: shortCode.slice(0, 10) };
}
