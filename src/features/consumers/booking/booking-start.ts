import type { TranslationKey } from '#/core/texts/translation-key';
import { resolvePreselection } from '#/features/consumers/booking/services/resolve-preselection';
import { type BookingDraft, type ServiceCatalog, setEmployee, startWith } from '#/modules/booking-flow';
import { toIsoDate } from '#/ui/format/calendar';

export interface BookingStart {
  draft: BookingDraft | null;
  /** What the customer is told first. */
  notice: TranslationKey | null;
}

/** Of an address: a service to start with, and an artist for it. */
export interface AskedFor {
  serviceId?: string;
  employeeId?: string;
}

/** Null as long as the server may still know what the stored catalog lacks. */
export function bookingStart(
  { serviceId, employeeId }: AskedFor,
  catalog: ServiceCatalog,
  isCatalogCurrent: boolean,
): BookingStart | null {
  if (!serviceId) return { draft: null, notice: null };
  const found = resolvePreselection(catalog, serviceId, employeeId ?? null);
  const isAllThere = found.kind === (employeeId ? 'both' : 'service-only');
  if (!isAllThere && !isCatalogCurrent) return null;

  if (found.kind === 'none') return { draft: null, notice: 'quorvane.booking.repeat-service-gone' };
  const draft = startWith(found.service, toIsoDate(new Date()));
  if (found.kind === 'both') return { draft: setEmployee(draft, serviceId, found.employee), notice: null };
  return { draft, notice: isAllThere ? null : 'quorvane.booking.repeat-employee-gone' };
}
