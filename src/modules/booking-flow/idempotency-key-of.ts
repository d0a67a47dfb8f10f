import { uniqueId } from '#/platform/unique-id';

import type { BookingDraft } from './booking-draft';

const keys = new WeakMap<BookingDraft, string>();

/** One key for each draft: sent again after a failure, or by a second tap, an unchanged draft is booked once. */
export function idempotencyKeyOf(draft: BookingDraft): string {
  const key = keys.get(draft) ?? uniqueId();
  keys.set(draft, key);
  return key;
}
