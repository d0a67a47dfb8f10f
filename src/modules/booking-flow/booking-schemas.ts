import { z } from 'zod';

import { CountedDate, CountedTime } from '#/core/sync/counted-times';
import { readableList } from '#/core/sync/readable-list';

import { AppliedPromotionDtoSchema } from './catalog-schemas';

/** HH:MM; the server may add seconds. */
const clockTime = z.string().transform((time) => time.slice(0, 5));

export const BookingCompanyDtoSchema = z.object({
  id: z.string(),
  slug: z.string(),
  name: z.string(),
  currency: z.string(),
  /** How many months after the current one can be booked. */
  bookingWindowMonths: z.number(),
  allowsMultipleBookings: z.boolean(),
  timeFormat: z.enum(['12h', '24h']).catch('24h'),
  showPrices: z.boolean().default(true),
  /** The codes of the modules that the company has switched off. */
  disabledModules: z
    .array(z.string())
    .nullish()
    .transform((codes) => codes ?? []),
});

export const MonthAvailabilityDtoSchema = readableList(
  'days',
  z
    .object({ date: CountedDate, hasAvailability: z.boolean() })
    .transform(({ date, hasAvailability }) => ({ date, available: hasAvailability })),
);

export const TimeSlotsDtoSchema = readableList(
  'slots',
  z.object({ time: CountedTime, available: z.boolean() }),
);

export const ServicePriceDtoSchema = z.object({
  /** What the artist asks, before promotions. */
  price: z.number(),
  effectivePrice: z.number(),
  appliedPromotions: z.array(AppliedPromotionDtoSchema).default([]),
});

export const SingleBookingResultDtoSchema = z.object({
  serviceName: z.string(),
  employeeName: z.string(),
  startTime: clockTime,
  price: z.number(),
});

export const MultiBookingResultDtoSchema = z.object({
  bookingGroupId: z.string(),
  bookings: z.array(SingleBookingResultDtoSchema),
});

export type BookingCompany = z.infer<typeof BookingCompanyDtoSchema>;
export type DayAvailability = z.infer<typeof MonthAvailabilityDtoSchema>[number];
export type TimeSlot = z.infer<typeof TimeSlotsDtoSchema>[number];
export type ServicePriceQuote = z.infer<typeof ServicePriceDtoSchema>;
export type BookedService = z.infer<typeof SingleBookingResultDtoSchema>;

export interface BookingResult {
  /** Null when one service was booked. */
  bookingGroupId: string | null;
  items: BookedService[];
}
