import { z } from 'zod';

import { compareTexts } from '#/core/compare-texts';
import { jsonOrNull } from '#/core/http/json-or-null';
import { CountedDate, CountedTime } from '#/core/sync/counted-times';

import {
  BOOKING_STATUSES,
  type BookingDetail,
  HISTORY_FIELDS,
  type HistoryChange,
  type HistoryEntry,
  type PricePreview,
} from './types';

/** HH:MM of a time that may come with seconds. */
const withoutSeconds = (time: string): string => time.slice(0, 5);

export const TimeSchema = z.string().transform(withoutSeconds);

const StatusSchema = z.literal([0, 1, 2, 3, 4]).transform((code) => BOOKING_STATUSES[code]);

/** What the staff may send. The client confirms and cancels. */
export const STAFF_STATUS_CODE = { scheduled: 0, completed: 1, 'no-show': 2 } as const;

const VisitServiceDtoSchema = z.object({
  id: z.string(),
  employeeId: z.string(),
  serviceId: z.string(),
  startTime: CountedTime,
  endTime: CountedTime,
  status: StatusSchema,
  price: z.number(),
  finalPrice: z.number().nullable(),
  description: z.string().nullable(),
});

export const AgendaBookingDtoSchema = VisitServiceDtoSchema.extend({
  date: CountedDate,
  bookingGroupId: z.string(),
  clientId: z.string(),
  clientName: z.string(),
  clientPhone: z.string(),
});

export const BookingDetailDtoSchema = AgendaBookingDtoSchema.extend({
  catalogPrice: z.number(),
  durationMinutes: z.number(),
  siblings: z.array(VisitServiceDtoSchema),
  appliedPromotions: z.array(
    z.object({ promotionName: z.string(), appliedDelta: z.number(), promotionRuleId: z.string() }),
  ),
  appliedClientPackages: z.array(
    z.object({ clientPackageName: z.string(), appliedDelta: z.number(), clientPackageId: z.string() }),
  ),
}).transform((booking): BookingDetail => {
  const { date, bookingGroupId, clientId, clientName, clientPhone, ...others } = booking;
  const { catalogPrice, durationMinutes, siblings, appliedPromotions, appliedClientPackages, ...service } =
    others;
  return {
    id: service.id,
    date,
    bookingGroupId,
    clientId,
    clientName,
    clientPhone,
    catalogPrice,
    durationMinutes,
    services: [
      service,
      ...siblings
        .filter(({ id }) => id !== service.id)
        .sort((a, b) => compareTexts(a.startTime, b.startTime)),
    ],
    discounts: [
      ...appliedPromotions.map(({ promotionName: name, appliedDelta: delta }) => ({ name, delta })),
      ...appliedClientPackages.map(({ clientPackageName: name, appliedDelta: delta }) => ({ name, delta })),
    ],
    promotionRuleIds: appliedPromotions.map(({ promotionRuleId }) => promotionRuleId),
    clientPackageIds: appliedClientPackages.map(({ clientPackageId }) => clientPackageId),
  };
});

const HISTORY_ACTIONS = ['created', 'updated', 'deleted'] as const;

export const BookingHistoryEntryDtoSchema = z
  .object({
    id: z.string(),
    action: z.literal([0, 1, 2]),
    changedByName: z.string().nullable(),
    changedAt: z.string(),
    /** A JSON object from the name of a field to {from, …}. */
    changesJson: z.string(),
  })
  .transform(({ action, changesJson, ...entry }): HistoryEntry => {
    const told = Object(jsonOrNull(changesJson)) as Record<string, { from?: unknown } | null>;
    const changes = HISTORY_FIELDS.filter((field) => Object.hasOwn(told, field)).map((field) => ({
      field,
      from: formerValue(field, told[field]?.from),
    }));
    return { ...entry, action: HISTORY_ACTIONS[action], changes };
  });

function formerValue(field: HistoryChange['field'], value: unknown): HistoryChange['from'] {
  if (typeof value === 'number') return field === 'status' ? (BOOKING_STATUSES[value] ?? value) : value;
  if (typeof value !== 'string') return null;
  return field === 'startTime' || field === 'endTime' ? withoutSeconds(value) : value;
}

export const BookingStatusResultDtoSchema = z.object({ id: z.string(), status: StatusSchema });

export const CreatedBookingDtoSchema = z.object({
  id: z.string(),
  bookingGroupId: z.string(),
  employeeId: z.string(),
  date: z.string(),
  endTime: TimeSchema,
});

export const ServicePricePreviewDtoSchema = z
  .object({
    price: z.number(),
    effectivePrice: z.number(),
    appliedPromotions: z.array(
      z.object({ name: z.string(), promotionRuleId: z.string().nullable().default(null) }),
    ),
  })
  .transform(({ appliedPromotions, ...prices }): PricePreview => ({
    ...prices,
    promotions: appliedPromotions.map(({ name, promotionRuleId }) => ({ name, ruleId: promotionRuleId })),
  }));

export const ClientSearchResultDtoSchema = z.object({
  id: z.string(),
  name: z.string().nullable(),
  phone: z.string().nullable(),
});

export const CreatedClientDtoSchema = ClientSearchResultDtoSchema.extend({ name: z.string() });
