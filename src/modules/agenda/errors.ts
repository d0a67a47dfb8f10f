/** Another booking, or an absence, holds the time by now. */
export class ScheduleConflictError extends Error {
  override readonly name = 'ScheduleConflictError';

  constructor(
    readonly kind: 'booking' | 'absence',
    options?: ErrorOptions,
  ) {
    super(kind === 'booking' ? 'BOOKING_OVERLAP' : 'HOLIDAY_OVERLAP', options);
  }
}

/** The artist doesn't do the service. */
export class ServiceNotOfferedError extends Error {
  override readonly name = 'ServiceNotOfferedError';
  override readonly message = 'EMPLOYEE_SERVICE_MISMATCH';
}

export class ClientNameRequiredError extends Error {
  override readonly name = 'ClientNameRequiredError';
  override readonly message = 'CLIENT_NAME_REQUIRED';
}

export class InvalidAbsenceHoursError extends Error {
  override readonly name = 'InvalidAbsenceHoursError';
  override readonly message = 'INVALID_ABSENCE_HOURS';
}

export class AbsenceConflictError extends Error {
  override readonly name = 'AbsenceConflictError';
  override readonly message = 'ABSENCE_OVERLAPS_BOOKINGS';
}

export class WeeklyClosureConflictError extends Error {
  override readonly name = 'WeeklyClosureConflictError';
  override readonly message = 'WEEKLY_CLOSURE_OVERLAPS_BOOKINGS';
}

export class InvalidBusinessHoursError extends Error {
  override readonly name = 'InvalidBusinessHoursError';
  override readonly message = 'INVALID_BUSINESS_HOURS';
}

/** Bookings would lie outside the new hours. */
export class HoursConflictError extends Error {
  override readonly name = 'HoursConflictError';
  override readonly message = 'HOURS_LEAVE_BOOKINGS_OUTSIDE';
}
