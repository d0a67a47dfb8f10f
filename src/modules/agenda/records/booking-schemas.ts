import { z } from 'zod';

import { jsonOrNull } from '#/core/http/json-or-null';

import {
  type AgendaBooking,
  BOOKING_STATUSES,
  type BookingDetail,
  type BookingStatus,
  HISTORY_FIELDS,
  type HistoryChange,
  type HistoryEntry,
  type VisitService,
} from './types';

const StatusCodeSchema = z.literal([0, 1, 2, 3, 4]);

/** What the staff may send. The client confirms and cancels. */
export const STAFF_STATUS_CODE = { scheduled: 0, completed: 1, 'no-show': 2 } as const;

export function toAgendaStatus(code: z.infer<typeof StatusCodeSchema>): BookingStatus {
  return BOOKING_STATUSES[code];
}

/** HH:MM of a time that may come with seconds. */
export const withoutSeconds = (time: string): string => time.slice(0, 5);

export const VisitServiceDtoSchema = z.object({
  id: z.string(),
  employeeId: z.string(),
  serviceId: z.string(),
  startTime: z.string(),
  endTime: z.string(),
  status: StatusCodeSchema,
  price: z.number(),
  finalPrice: z.number().nullable(),
  description: z.string().nullable(),
});

export const AgendaBookingDtoSchema = VisitServiceDtoSchema.extend({
  date: z.string(),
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
});

export const BookingHistoryEntryDtoSchema = z.object({
  id: z.string(),
  action: z.literal([0, 1, 2]),
  changedByName: z.string().nullable(),
  changedAt: z.string(),
  /** A JSON object from the name of a field to {from, …}. */
  changesJson: z.string(),
});

export const BookingStatusResultDtoSchema = z.object({ id: z.string(), status: StatusCodeSchema });

export const CreatedBookingDtoSchema = z.object({
  id: z.string(),
  bookingGroupId: z.string(),
  employeeId: z.string(),
  date: z.string(),
  endTime: z.string(),
});

export const ServicePricePreviewDtoSchema = z.object({
  price: z.number(),
  effectivePrice: z.number(),
  appliedPromotions: z.array(
    z.object({ name: z.string(), promotionRuleId: z.string().nullable().default(null) }),
  ),
});

export const ClientSearchResultDtoSchema = z.object({
  id: z.string(),
  name: z.string().nullable(),
  phone: z.string().nullable(),
});

export const CreatedClientDtoSchema = ClientSearchResultDtoSchema.extend({ name: z.string() });

export function toAgendaBooking(dto: z.infer<typeof AgendaBookingDtoSchema>): AgendaBooking {
  return { ...dto, ...toVisitService(dto) };
}

export function toVisitService(dto: z.infer<typeof VisitServiceDtoSchema>): VisitService {
  const { id, employeeId, serviceId, startTime, endTime, status, price, finalPrice, description } = dto;
  return {
    id,
    employeeId,
    serviceId,
    startTime: withoutSeconds(startTime),
    endTime: withoutSeconds(endTime),
    status: toAgendaStatus(status),
    price,
    finalPrice,
    description,
  };
}

export function toBookingDetail(dto: z.infer<typeof BookingDetailDtoSchema>): BookingDetail {
  const { appliedPromotions: promotions, appliedClientPackages: packages } = dto;
  const others = dto.siblings
    .filter(({ id }) => id !== dto.id)
    .map(toVisitService)
    .sort((a, b) => (a.startTime < b.startTime ? -1 : Number(a.startTime > b.startTime)));
  return {
    id: dto.id,
    date: dto.date,
    bookingGroupId: dto.bookingGroupId,
    clientId: dto.clientId,
    clientName: dto.clientName,
    clientPhone: dto.clientPhone,
    catalogPrice: dto.catalogPrice,
    durationMinutes: dto.durationMinutes,
    services: [toVisitService(dto), ...others],
    discounts: [
      ...promotions.map(({ promotionName, appliedDelta }) => ({ name: promotionName, delta: appliedDelta })),
      ...packages.map(({ clientPackageName, appliedDelta }) => ({
        name: clientPackageName,
        delta: appliedDelta,
      })),
    ],
    promotionRuleIds: promotions.map(({ promotionRuleId }) => promotionRuleId),
    clientPackageIds: packages.map(({ clientPackageId }) => clientPackageId),
  };
}

const HISTORY_ACTIONS = ['created', 'updated', 'deleted'] as const;

export function toHistoryEntry(dto: z.infer<typeof BookingHistoryEntryDtoSchema>): HistoryEntry {
  const { id, action, changedByName, changedAt } = dto;
  const told = Object(jsonOrNull(dto.changesJson)) as Record<string, { from?: unknown } | null>;
  const changes = HISTORY_FIELDS.filter((field) => Object.hasOwn(told, field)).map((field) => ({
    field,
    from: formerValue(field, told[field]?.from),
  }));
  return { id, action: HISTORY_ACTIONS[action], changedByName, changedAt, changes };
}

function formerValue(field: HistoryChange['field'], value: unknown): HistoryChange['from'] {
  if (typeof value === 'number') return field === 'status' ? (BOOKING_STATUSES[value] ?? value) : value;
  if (typeof value !== 'string') return null;
  return field === 'startTime' || field === 'endTime' ? withoutSeconds(value) : value;
}
