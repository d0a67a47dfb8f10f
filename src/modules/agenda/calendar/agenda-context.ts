import type { CalendarLists, DayOff } from '#/modules/agenda/records/types';

export const NO_CALENDAR_LISTS: CalendarLists = {
  artists: [],
  weeklyClosures: [],
  viewRanges: [],
  hoursRanges: [],
  workOverrides: [],
  businessHours: null,
  absenceTypes: [],
  services: [],
  unread: [],
};

/** What a day's bookings stand among. */
export interface AgendaContext extends CalendarLists {
  dayOffs: readonly DayOff[];
}
