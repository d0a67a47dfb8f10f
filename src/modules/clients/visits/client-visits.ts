import { compareTexts } from '#/core/compare-texts';
import { type AgendaBooking, isPending, occupiesSlot, servicePrice } from '#/modules/agenda';

/** What a client's past visits can be narrowed to. */
export const HISTORY_FILTERS = ['all', 'attended', 'no-show'] as const;

export type HistoryFilter = (typeof HISTORY_FILTERS)[number];

export interface ClientVisit {
  bookingGroupId: string;
  /** When it begins. */
  date: string;
  startTime: string;
  /** In their order; cancelled ones only when all are. */
  bookings: AgendaBooking[];
  status: 'upcoming' | 'attended' | 'no-show' | 'unmarked' | 'cancelled';
  total: number;
}

export interface ClientVisitStats {
  visits: number;
  /** The date of the last attended one. */
  lastVisit: string | null;
  noShows: number;
}

export interface VisitMonth {
  /** YYYY-MM */
  month: string;
  visits: ClientVisit[];
}

/** A client's bookings by visit, the latest first. */
export function clientVisits(bookings: readonly AgendaBooking[], today: string): ClientVisit[] {
  const groups = new Map<string, AgendaBooking[]>();
  for (const booking of bookings) {
    const group = groups.get(booking.bookingGroupId);
    if (group) group.push(booking);
    else groups.set(booking.bookingGroupId, [booking]);
  }
  return Array.from(groups.values(), (group) => toVisit(group, today)).sort((a, b) => byTime(b, a));
}

/** What is to come, the next first, and what is over, the latest first. */
export function splitVisits(visits: readonly ClientVisit[]): {
  upcoming: ClientVisit[];
  past: ClientVisit[];
} {
  const isUpcoming = ({ status }: ClientVisit) => status === 'upcoming';
  return {
    upcoming: visits.filter(isUpcoming).reverse(),
    past: visits.filter((visit) => !isUpcoming(visit)),
  };
}

export function clientStats(visits: readonly ClientVisit[]): ClientVisitStats {
  const attended = filterHistory(visits, 'attended');
  return {
    visits: attended.length,
    lastVisit: attended[0]?.date ?? null,
    noShows: filterHistory(visits, 'no-show').length,
  };
}

export function filterHistory(visits: readonly ClientVisit[], filter: HistoryFilter): ClientVisit[] {
  return visits.filter(({ status }) => filter === 'all' || status === filter);
}

export function visitsByMonth(visits: readonly ClientVisit[]): VisitMonth[] {
  const months: VisitMonth[] = [];
  for (const visit of visits) {
    const month = visit.date.slice(0, 7);
    const last = months.at(-1);
    if (last?.month === month) last.visits.push(visit);
    else months.push({ month, visits: [visit] });
  }
  return months;
}

function toVisit(group: AgendaBooking[], today: string): ClientVisit {
  const kept = group.filter(occupiesSlot);
  const bookings = (kept.length > 0 ? kept : group).sort(byTime);
  const { bookingGroupId, date, startTime } = bookings[0]!;
  const paid = kept.filter(({ status }) => status !== 'no-show');
  return {
    bookingGroupId,
    date,
    startTime,
    bookings,
    status: statusOf(kept, date >= today),
    total: paid.reduce((sum, booking) => sum + servicePrice(booking), 0),
  };
}

function statusOf(kept: readonly AgendaBooking[], isAhead: boolean): ClientVisit['status'] {
  if (kept.length === 0) return 'cancelled';
  if (kept.some(({ status }) => status === 'completed')) return 'attended';
  // The whole day long: nobody marks a visit while it lasts.
  if (kept.some(({ status }) => isPending(status))) return isAhead ? 'upcoming' : 'unmarked';
  return 'no-show';
}

type Moment = Pick<AgendaBooking, 'date' | 'startTime'>;

function byTime(a: Moment, b: Moment): number {
  return compareTexts(a.date, b.date) || compareTexts(a.startTime, b.startTime);
}
