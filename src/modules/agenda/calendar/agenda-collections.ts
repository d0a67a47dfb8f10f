/** What the server calls the collections in its change notices. */
export const AGENDA_COLLECTIONS = {
  bookings: 'bookings',
  holidays: 'holidays',
  weeklyClosures: 'weeklyClosures',
  viewRanges: 'calendarViewHoursRanges',
  businessHours: 'businessHours',
  workOverrides: 'workOverrides',
} as const;
