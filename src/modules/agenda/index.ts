export { type AgendaAccess, agendaAccess, shownTypes } from './access/agenda-access';
export {
  type AgendaFilter,
  ALL_TYPES,
  canFilterArtists,
  canFilterTypes,
  defaultFilter,
  type EntryType,
  filteredVisible,
  isFiltering,
  NO_FILTER,
} from './access/agenda-filter';
export {
  bookableEmployees,
  bookingActions,
  canCreateBookings,
  canMoveBooking,
  clientAccess,
  moveTargets,
} from './access/booking-rights';
export { absenceWhoOptions, addChoices } from './access/choices';
export {
  absenceActions,
  absenceEditTargets,
  absenceTargets,
  canCloseBusiness,
  canCreateAbsences,
  canCreateWeeklyClosures,
  canEditBusinessHours,
  weeklyClosureActions,
  weeklyClosureEditTargets,
  weeklyClosureTargets,
} from './access/schedule-rights';
export { visibleBookings } from './access/visibility';
export { artistServices, durationFor, type OfferedService } from './booking-rules/artist-services';
export { localBookingDetail, servicePrice, visitEnd } from './booking-rules/booking-detail';
export { type BookingStart, editStart, preselectedEmployee } from './booking-rules/booking-start';
export { isPending, occupiesSlot, staffStatusChoices } from './booking-rules/booking-status';
export { absencesOn, type DayAbsence } from './calendar/absences-on';
export { AGENDA_COLLECTIONS } from './calendar/agenda-collections';
export { type AgendaContext, NO_CALENDAR_LISTS } from './calendar/agenda-context';
export { buildMonthDots, type MonthDot, selectedDayForMonth } from './calendar/month-dots';
export { createAgendaModule } from './create-agenda-module';
export {
  type ServiceCount,
  type TodayCounts,
  todayCounts,
  topServicesOfMonth,
} from './dashboard/booking-counts';
export type { DayNotice } from './dashboard/day-notices';
export { type DaySummary, daySummary } from './dashboard/day-summary';
export { UNMARKED_DAYS } from './dashboard/unmarked-bookings';
export {
  buildDayTimeline,
  type DayTimeline,
  type TimelineBand,
  type TimelineBlock,
} from './day/build-day-timeline';
export { dayAxis } from './day/day-axis';
export type { KnownArtist } from './day/day-columns';
export { type EmployeeSet, hasEmployee, isNobody } from './employee-set';
export {
  AbsenceConflictError,
  HoursConflictError,
  InvalidAbsenceHoursError,
  InvalidBusinessHoursError,
  ScheduleConflictError,
  ServiceNotOfferedError,
  WeeklyClosureConflictError,
} from './errors';
export {
  type AgendaOwner,
  type AgendaWindow,
  agendaWindow,
  bookingsInMonth,
  bookingsOn,
  ownerKey,
  windowForMonth,
  windowsBetween,
} from './records/agenda-windows';
export { AgendaBookingDtoSchema, TimeSchema } from './records/booking-schemas';
export type * from './records/types';
export {
  bookingsInsideAbsence,
  dayOffsOfMonth,
  isAbsenceIn,
  validAbsenceDays,
  validAbsenceHours,
} from './schedule-rules/absences';
export {
  bookingsOutsideBusinessHours,
  closedRanges,
  MAX_BOOKING_WINDOW_MONTHS,
  SLOT_INTERVALS,
  sortedHoursRanges,
  validBusinessHours,
  validHoursRange,
} from './schedule-rules/business-hours';
export { bookingsInsideWeeklyClosure, closuresByWeekday } from './schedule-rules/weekly-closures';
export {
  bookingsOnWorkOverrideDays,
  bookingsOutsideWorkOverride,
  validWorkOverride,
  workOverridesToShow,
} from './schedule-rules/work-overrides';
export { SignalRCalendarChanges } from './server/signalr-calendar-changes';
export type { DashboardView } from './settings/local-dashboard-view-storage';
export { absenceBar, FULL_DAY_BAR } from './time-bars/range-bar';
export { slotInterval, snapToSlot } from './time-bars/slots';
export { busyRanges, startConflicts, timeBar } from './time-bars/start-bar';
