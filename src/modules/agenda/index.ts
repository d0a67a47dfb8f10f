export {
  type AgendaFilter,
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
export { membersKey, visibleBookings, visibleEmployeeIds } from './access/visibility';
export { isPending, occupiesSlot, staffStatusChoices } from './booking-rules/booking-status';
export { absencesOn, type DayAbsence } from './calendar/absences-on';
export { AGENDA_COLLECTIONS } from './calendar/agenda-collections';
export { type AgendaContext, NO_CALENDAR_LISTS } from './calendar/agenda-context';
export { buildMonthDots, type MonthDot, selectedDayForMonth } from './calendar/month-dots';
export {
  buildDayTimeline,
  type DayTimeline,
  type TimelineBand,
  type TimelineBlock,
} from './day/build-day-timeline';
export type { KnownArtist } from './day/day-columns';
export { type EmployeeSet, isNobody } from './employee-set';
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
} from './records/agenda-windows';
export type * from './records/types';
