import { MINUTES_PER_DAY, toMinutes, toTime } from '#/ui/format/times';

import type { TimeSlot } from './booking-schemas';
import type { CatalogService, ServiceCatalog } from './catalog-schemas';
import { type EmployeeOption, employeesFor } from './employees-for';

export const MAX_SERVICES_PER_VISIT = 3;

/** What a customer puts together before booking. Never changed in place: each change makes a new draft. */
export interface BookingDraft {
  /** In the order in which they were added. */
  items: readonly BookingDraftItem[];
  /** YYYY-MM-DD */
  date: string | null;
}

export interface BookingDraftItem {
  service: CatalogService;
  /** Null: anyone. */
  employee: EmployeeOption | null;
  /** HH:MM */
  startTime: string | null;
  /** The app chose the time, so that the service follows the one before it. */
  isProposed: boolean;
}

/** Of a service that waits for its time. */
const UNTIMED = { startTime: null, isProposed: false };

interface TimedItem extends BookingDraftItem {
  startTime: string;
}

interface CompleteDraft {
  items: readonly TimedItem[];
  date: string;
}

export interface BookingRequestItem {
  serviceId: string;
  /** Null: anyone. */
  employeeId: string | null;
  /** HH:MM */
  startTime: string;
}

/** Another service of the same draft that the free times must leave room for. */
export interface FixedSibling extends BookingRequestItem {
  /** HH:MM */
  endTime: string;
}

export function startWith(service: CatalogService, date: string): BookingDraft {
  return { items: [{ service, employee: null, ...UNTIMED }], date };
}

export function hasService(draft: BookingDraft, serviceId: string): boolean {
  return draft.items.some(({ service }) => service.id === serviceId);
}

export function canAddService(draft: BookingDraft): boolean {
  return draft.items.length < MAX_SERVICES_PER_VISIT;
}

/** Gives the same draft back when there is nothing to add. */
export function addService(draft: BookingDraft, service: CatalogService): BookingDraft {
  if (hasService(draft, service.id) || !canAddService(draft)) return draft;
  return { ...draft, items: [...draft.items, { service, employee: null, ...UNTIMED }] };
}

export function setEmployee(
  draft: BookingDraft,
  serviceId: string,
  employee: EmployeeOption | null,
): BookingDraft {
  return changeItem(draft, serviceId, { employee, ...UNTIMED });
}

export function setDate(draft: BookingDraft, date: string): BookingDraft {
  return { items: draft.items.map((item) => ({ ...item, ...UNTIMED })), date };
}

export function setTime(
  draft: BookingDraft,
  serviceId: string,
  startTime: string | null,
  isProposed = false,
): BookingDraft {
  return changeItem(draft, serviceId, { startTime, isProposed });
}

/**
 * The time that an item holds once its free times are known. Its own, if that is still free; else the first one
 * after the service that was added before it. Without such a time, the customer chooses, as for the first service.
 */
export function reconcileTime(
  draft: BookingDraft,
  serviceId: string,
  slots: readonly TimeSlot[],
): string | null {
  const index = positionOf(draft, serviceId);
  const free = slots.filter(({ available }) => available).map(({ time }) => time);
  const held = draft.items[index]?.startTime;
  if (held && free.includes(held)) return held;
  const previous = draft.items[index - 1];
  if (!previous?.startTime) return null;
  const end = toMinutes(previous.startTime) + durationOf(previous);
  return free.find((time) => toMinutes(time) >= end) ?? null;
}

/** As the services are performed. */
export function orderedItems<Item extends BookingDraftItem>({ items }: { items: readonly Item[] }): Item[] {
  return [...items].sort((a, b) => a.service.multiBookingOrder - b.service.multiBookingOrder);
}

export function durationOf({ service, employee }: BookingDraftItem): number {
  return (employee ?? service).durationMinutes;
}

export function totalDuration(draft: BookingDraft): number {
  return draft.items.reduce((total, item) => total + durationOf(item), 0);
}

/** Without the times that follow from the service's own. */
export function siblingsFor(draft: BookingDraft, serviceId: string): FixedSibling[] {
  const position = positionOf(draft, serviceId);
  return draft.items
    .filter((item, index) => index < position || (index > position && !item.isProposed))
    .filter(isTimed)
    .map((item) => {
      const end = toMinutes(item.startTime) + durationOf(item);
      // What ends after midnight does so early on the next day.
      return { ...toRequestItem(item), endTime: toTime(end % MINUTES_PER_DAY) };
    });
}

export function isComplete(draft: BookingDraft): draft is CompleteDraft {
  return draft.items.length > 0 && draft.date !== null && draft.items.every(isTimed);
}

export function toRequestItems(draft: CompleteDraft): BookingRequestItem[] {
  return orderedItems(draft).map(toRequestItem);
}

/**
 * The draft with the prices and durations that the catalog has now, for showing and for asking the server; what the
 * catalog lacks stays as it was chosen. Book with the draft itself: it is what its idempotency key stands for.
 */
export function currentDraft(draft: BookingDraft, catalog: ServiceCatalog | null): BookingDraft {
  if (!catalog) return draft;
  const items = draft.items.map((item) => ({
    ...item,
    service: catalog.services.find(({ id }) => id === item.service.id) ?? item.service,
    employee:
      employeesFor(catalog, item.service.id).find(({ id }) => id === item.employee?.id) ?? item.employee,
  }));
  return { ...draft, items };
}

/**
 * The draft without the services that the catalog no longer has, and with anyone in place of the artists who no longer
 * do theirs. The same draft as long as all of it is there.
 */
export function withoutGone(draft: BookingDraft, catalog: ServiceCatalog): BookingDraft {
  const items = draft.items.filter(({ service }) => catalog.services.some(({ id }) => id === service.id));
  const orphans = items.filter(
    ({ service, employee }) =>
      employee && !employeesFor(catalog, service.id).some(({ id }) => id === employee.id),
  );
  if (items.length === draft.items.length && orphans.length === 0) return draft;
  return orphans.reduce<BookingDraft>((kept, { service }) => setEmployee(kept, service.id, null), {
    ...draft,
    items: items.map(withoutProposal),
  });
}

/** The app chooses anew what it chose for the services after the changed one. */
function changeItem(draft: BookingDraft, serviceId: string, change: Partial<BookingDraftItem>): BookingDraft {
  const position = positionOf(draft, serviceId);
  if (position < 0) return draft;
  const changed = { ...draft.items[position]!, ...change };
  const later = draft.items.slice(position + 1).map(withoutProposal);
  return { ...draft, items: [...draft.items.slice(0, position), changed, ...later] };
}

function withoutProposal(item: BookingDraftItem): BookingDraftItem {
  return item.isProposed ? { ...item, ...UNTIMED } : item;
}

function positionOf(draft: BookingDraft, serviceId: string): number {
  return draft.items.findIndex(({ service }) => service.id === serviceId);
}

function isTimed(item: BookingDraftItem): item is TimedItem {
  return item.startTime !== null;
}

function toRequestItem({ service, employee, startTime }: TimedItem): BookingRequestItem {
  return { serviceId: service.id, employeeId: employee?.id ?? null, startTime };
}
