import type { TranslationKey } from '#/core/texts/translation-key';

interface Refusal {
  messageKey: TranslationKey;
  needsNewTime?: boolean;
}

const NOT_TAKING_BOOKINGS: Refusal = { messageKey: 'quorvane.booking.error.not-taking-bookings' };

const REFUSALS = new Map<string | null, Refusal>([
  ['SLOT_TAKEN', { messageKey: 'quorvane.booking.error.slot-taken', needsNewTime: true }],
  ['OVERLAP_NOT_ALLOWED', { messageKey: 'quorvane.booking.error.overlap', needsNewTime: true }],
  [
    'MULTI_BOOKING_PARALLEL_LIMIT_EXCEEDED',
    { messageKey: 'quorvane.booking.error.parallel-limit', needsNewTime: true },
  ],
  ['MULTI_BOOKING_LIMIT_EXCEEDED', { messageKey: 'quorvane.booking.error.multi-limit' }],
  ['MULTI_BOOKING_DISABLED', { messageKey: 'quorvane.booking.error.multi-disabled' }],
  ['FULL_SERVICE_DISABLED', NOT_TAKING_BOOKINGS],
  ['NO_BUSINESS_HOURS', NOT_TAKING_BOOKINGS],
]);

/** The server refused the booking, or, without a code, it failed for a reason that people aren't told. */
export class BookingError extends Error {
  override readonly name = 'BookingError';

  constructor(
    readonly code: string | null,
    options?: ErrorOptions,
  ) {
    super(code ?? 'BookingFailed', options);
  }

  get messageKey(): TranslationKey {
    return REFUSALS.get(this.code)?.messageKey ?? 'quorvane.booking.error.generic';
  }

  /** The chosen times can't be booked any more. */
  get needsNewTime(): boolean {
    return REFUSALS.get(this.code)?.needsNewTime ?? false;
  }
}

/** The server refused to confirm or cancel a visit. */
export class VisitActionError extends Error {
  override readonly name = 'VisitActionError';

  constructor(
    readonly code: string | null,
    options?: ErrorOptions,
  ) {
    super(code ?? 'VisitActionRejected', options);
  }
}

export class IncompleteBookingError extends Error {
  override readonly name = 'IncompleteBookingError';
  override readonly message = 'IncompleteBooking';
}
