import { SyncEngine } from '#/core/sync/sync-engine';
import { type AgendaBooking, type CalendarLists, type DayOff, NO_CALENDAR_LISTS } from '#/modules/agenda';

interface AgendaData {
  bookings?: AgendaBooking[];
  dayOffs?: DayOff[];
  lists?: Partial<CalendarLists>;
  /** The device has these data already, and no network. */
  isOffline?: boolean;
}

/** What the agenda's screens read, from data in memory. */
export function agendaReads({ bookings = [], dayOffs = [], lists, isOffline }: AgendaData) {
  const gives = <Data>(data: Data) => ({ execute: async () => data });
  const answers = <Data>(data: Data) => ({
    execute: () => (isOffline ? Promise.reject(new Error('offline')) : Promise.resolve(data)),
  });
  const calendarLists = { ...NO_CALENDAR_LISTS, ...lists };
  return {
    getLocalAgendaBookingsUseCase: gives(bookings),
    syncAgendaBookingsUseCase: answers(bookings),
    getAgendaBookingsSyncedAtUseCase: gives('t1'),
    getLocalAgendaDayOffsUseCase: gives(dayOffs),
    syncAgendaDayOffsUseCase: answers(dayOffs),
    getAgendaDayOffsSyncedAtUseCase: gives('t1'),
    getLocalCalendarListsUseCase: gives(calendarLists),
    syncCalendarListsUseCase: answers(calendarLists),
    getLocalCatalogUseCase: gives(null),
    syncCatalogUseCase: answers({ categories: [], services: [], employees: [] }),
    syncEngine: new SyncEngine(),
  };
}
