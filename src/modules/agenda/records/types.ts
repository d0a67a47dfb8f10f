import type { Toggles } from '#/core/toggles';

/*
 * Dates are YYYY-MM-DD and times of day HH:MM. Weekdays count from 0 (Sunday). An employee that is null stands for the
 * whole business, and times that are null for the whole day.
 */

/** The server numbers them in this order. */
export const BOOKING_STATUSES = ['scheduled', 'completed', 'no-show', 'confirmed', 'cancelled'] as const;

export type BookingStatus = (typeof BOOKING_STATUSES)[number];

/** One service of a visit. The bookings of one group are one visit. */
export interface AgendaBooking {
  id: string;
  date: string;
  startTime: string;
  endTime: string;
  employeeId: string;
  serviceId: string;
  status: BookingStatus;
  bookingGroupId: string;
  clientId: string;
  clientName: string;
  clientPhone: string;
  price: number;
  /** Applies instead of `price` when it is set. */
  finalPrice: number | null;
  description: string | null;
}

/** One absence on one date. */
export interface DayOff {
  id: string;
  /** The key of an `AbsenceType`. */
  type: string;
  date: string;
  employeeId: string | null;
  startTime: string | null;
  endTime: string | null;
  description: string | null;
}

export interface WeeklyClosureInput {
  dayOfWeek: number;
  employeeId: string | null;
  startTime: string | null;
  endTime: string | null;
}

export interface WeeklyClosure extends WeeklyClosureInput {
  id: string;
}

export interface HoursRangeInput {
  daysOfWeek: number[];
  startTime: string;
  endTime: string;
  /** The range sets the hours that the day view shows on its weekdays. */
  appliesToCalendarView: boolean;
  appliesToBooking: boolean;
}

export interface HoursRange extends HoursRangeInput {
  id: string;
}

export type ViewRange = Pick<HoursRange, 'daysOfWeek' | 'startTime' | 'endTime'>;

export interface BusinessHours {
  startTime: string;
  endTime: string;
  slotIntervalMinutes: number;
  bookingWindowMonths: number;
  allowsMultipleBookings: boolean;
  maxBookingsPerRequest: number;
  maxBookingsForNewClients: number;
}

/** An artist's own hours, for a date or for a weekday. */
export interface WorkOverrideInput {
  employeeId: string;
  date: string | null;
  dayOfWeek: number | null;
  startTime: string;
  endTime: string;
}

export interface WorkOverride extends WorkOverrideInput {
  id: string;
}

/** An artist's terms for a service; what is null is as for everybody. */
export interface ArtistService {
  serviceId: string;
  priceOverride: number | null;
  durationOverrideMinutes: number | null;
  commissionValue: number | null;
  commissionType: 'percentage' | 'fixed';
}

export interface AgendaArtist {
  id: string;
  name: string;
  color: string | null;
  photoBlobId: string | null;
  isActive: boolean;
  phone: string | null;
  services: ArtistService[];
}

export interface AgendaService {
  id: string;
  name: string;
  /** At most ten characters. */
  shortCode: string;
  price: number;
  isActive: boolean;
}

export interface AbsenceType {
  key: string;
  label: string;
}

/** The company lists that shape the calendar. One that the user may not read is empty. */
export interface CalendarLists {
  artists: readonly AgendaArtist[];
  weeklyClosures: readonly WeeklyClosure[];
  viewRanges: readonly ViewRange[];
  hoursRanges: readonly HoursRange[];
  workOverrides: readonly WorkOverride[];
  businessHours: BusinessHours | null;
  absenceTypes: readonly AbsenceType[];
  services: readonly AgendaService[];
  /** These came in a form that this version of the app can't read: they are as they were before, or empty. */
  unread: readonly ('weeklyClosures' | 'workOverrides' | 'businessHours' | 'hoursRanges')[];
}

export interface VisitService {
  id: string;
  employeeId: string;
  serviceId: string;
  startTime: string;
  endTime: string;
  status: BookingStatus;
  price: number;
  finalPrice: number | null;
  description: string | null;
}

export interface BookingDiscount {
  name: string;
  /** What the price changed by. */
  delta: number;
}

/** One booking with its whole visit. */
export interface BookingDetail {
  id: string;
  date: string;
  bookingGroupId: string;
  clientId: string;
  clientName: string;
  clientPhone: string;
  catalogPrice: number;
  durationMinutes: number;
  /** The booking itself first, then the others by their start. */
  services: [VisitService, ...VisitService[]];
  /** Promotions first, then the client's packages. */
  discounts: BookingDiscount[];
  promotionRuleIds: string[];
  clientPackageIds: string[];
}

/** The fields whose earlier values a booking's history tells, in the order in which it does. */
export const HISTORY_FIELDS = [
  'employeeId',
  'serviceId',
  'date',
  'startTime',
  'endTime',
  'price',
  'description',
  'status',
] as const;

export interface HistoryChange {
  field: (typeof HISTORY_FIELDS)[number];
  /** The value before the change. */
  from: string | number | null;
}

export interface HistoryEntry {
  id: string;
  action: 'created' | 'updated' | 'deleted';
  changedByName: string | null;
  changedAt: string;
  changes: HistoryChange[];
}

export interface PricePreviewQuery {
  serviceId: string;
  employeeId: string | null;
  date: string;
  startTime: string;
}

export interface PricePreview {
  price: number;
  effectivePrice: number;
  promotions: { name: string; ruleId: string | null }[];
}

export interface AgendaClient {
  id: string;
  name: string;
  phone: string | null;
}

export interface NewBookingInput {
  clientId: string;
  employeeId: string;
  serviceId: string;
  date: string;
  startTime: string;
  durationMinutes: number;
  description: string | null;
  promotionRuleIds: string[];
}

export interface CreatedBooking {
  id: string;
  bookingGroupId: string;
  employeeId: string;
  date: string;
  endTime: string;
}

export type BookingChanges = Partial<
  Pick<NewBookingInput, 'employeeId' | 'serviceId' | 'date' | 'startTime' | 'durationMinutes' | 'description'>
>;

/** What was ticked on a booking, or unticked, of what lowers its price. */
export interface TickedDiscounts {
  promotionRules: Toggles;
  clientPackages: Toggles;
}

export interface AbsenceInput {
  employeeId: string | null;
  type: string;
  date: string;
  startTime: string | null;
  endTime: string | null;
  description: string | null;
  /** The last date of an absence of several days. */
  untilDate: string | null;
}
