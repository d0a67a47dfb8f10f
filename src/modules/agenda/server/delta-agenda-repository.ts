import type { RowPart, SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { captureError } from '#/core/monitoring';
import { DateDeltaCollection } from '#/core/sync/date-delta-collection';
import type { DateRange } from '#/core/sync/date-range';
import { oneFor } from '#/core/sync/one-for';
import { PagedDeltaCollection } from '#/core/sync/paged-delta-collection';
import { type RowSchema, rowSchema } from '#/core/sync/row-schema';
import { StaffLists } from '#/core/sync/staff-lists';
import {
  type AgendaOwner,
  type AgendaWindow,
  MAIN_WINDOW,
  ownerKey,
} from '#/modules/agenda/records/agenda-windows';
import { AgendaBookingDtoSchema } from '#/modules/agenda/records/booking-schemas';
import {
  CALENDAR_LIST_SCHEMAS,
  type CalendarListName,
  DayOffDtoSchema,
  SCHEDULE_LISTS,
  type ServerLists,
  toCalendarLists,
} from '#/modules/agenda/records/calendar-schemas';
import type { AgendaBooking, CalendarLists, DayOff } from '#/modules/agenda/records/types';

const PAGE_SIZE = 500;
const BOOKINGS = rowSchema(AgendaBookingDtoSchema, ({ id }) => id);
const DAY_OFFS = rowSchema(DayOffDtoSchema, ({ id }) => id);

/** Keeps on the device what the agenda shows: bookings and absences by windows of dates, and the company lists. */
export class DeltaAgendaRepository {
  private readonly bookings = new Map<string, DateDeltaCollection<AgendaBooking>>();
  private readonly dayOffs = new Map<string, DateDeltaCollection<DayOff>>();
  private readonly clientBookings = new Map<string, PagedDeltaCollection<AgendaBooking>>();
  private readonly lists: StaffLists<ServerLists>;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'post'>,
    private readonly store: SqliteRowStore,
  ) {
    this.lists = new StaffLists(http, store, CALENDAR_LIST_SCHEMAS);
  }

  /** Null unless the device holds all these dates. */
  getLocalBookings(owner: AgendaOwner, window: AgendaWindow, part: RowPart): Promise<AgendaBooking[] | null> {
    return this.bookingsIn(owner, window).read(part);
  }

  /** Gives the bookings of the window, or only those of some dates in it; none for null. */
  syncBookings(
    owner: AgendaOwner,
    window: AgendaWindow,
    dates: DateRange | null = window,
  ): Promise<AgendaBooking[]> {
    const { companyId, scope } = owner;
    const company = `agenda:${companyId}:`;
    const own = prefixOf(owner);
    return this.syncWindow(
      this.bookingsIn(owner, window),
      companyId,
      window,
      dates,
      (name) =>
        isMonthIn(window, name, `${own}bookings:month-`) ||
        // The squad had other members.
        (scope === 'squad' && name.startsWith(`${company}squad`) && !name.startsWith(own)) ||
        // Earlier versions of the app kept these.
        name.startsWith(`${company}${scope}:month:`) ||
        name.startsWith(`${company}${scope}:day:`),
    );
  }

  /** Null also when the device has moved on to other dates since. */
  bookingsSyncedAt(owner: AgendaOwner, window: AgendaWindow): Promise<string | null> {
    return windowSyncedAt(this.bookingsIn(owner, window), window);
  }

  /** Shows what the server has taken of a booking, also when that can't be read again. Never fails. */
  async setLocalBooking(companyId: string, bookingId: string, taken: Partial<AgendaBooking>): Promise<void> {
    const ofCompany = [...this.bookings].filter(([name]) => name.startsWith(`agenda:${companyId}:`));
    await Promise.allSettled(
      ofCompany.map(([, bookings]) =>
        bookings.patchLocal(bookingId, (booking) => ({ ...booking, ...taken })),
      ),
    );
  }

  getLocalClientBookings(owner: AgendaOwner, clientId: string): Promise<AgendaBooking[]> {
    return this.bookingsOf(owner, clientId).readLocal();
  }

  syncClientBookings(owner: AgendaOwner, clientId: string): Promise<AgendaBooking[]> {
    return this.bookingsOf(owner, clientId).sync();
  }

  clientBookingsSyncedAt(owner: AgendaOwner, clientId: string): Promise<string | null> {
    return this.bookingsOf(owner, clientId).lastSyncedAt();
  }

  /** Null unless the device holds all these dates. */
  getLocalDayOffs(companyId: string, window: AgendaWindow, part: RowPart): Promise<DayOff[] | null> {
    return this.dayOffsIn(companyId, window).read(part);
  }

  /** Gives the absences of the window, or only those of some dates in it; none for null. */
  syncDayOffs(companyId: string, window: AgendaWindow, dates: DateRange | null = window): Promise<DayOff[]> {
    return this.syncWindow(
      this.dayOffsIn(companyId, window),
      companyId,
      window,
      dates,
      (name) =>
        isMonthIn(window, name, `agenda:${companyId}:holidays-v2:month-`) ||
        // Earlier versions of the app kept these.
        name.startsWith(`agenda:${companyId}:holidays:`),
    );
  }

  dayOffsSyncedAt(companyId: string, window: AgendaWindow): Promise<string | null> {
    return windowSyncedAt(this.dayOffsIn(companyId, window), window);
  }

  /** Null before the first sync of those that are needed. */
  async getLocalCalendarLists(
    companyId: string,
    needed: readonly CalendarListName[],
  ): Promise<CalendarLists | null> {
    const lists = await this.listsOf(companyId).readLocal(needed);
    return lists && toCalendarLists(lists);
  }

  async syncCalendarLists(companyId: string, names: readonly CalendarListName[]): Promise<CalendarLists> {
    const { contents, unread } = await this.listsOf(companyId).syncEach(names);
    const unreadTimes = SCHEDULE_LISTS.filter((name) => unread.includes(name));
    // Without the others nobody could tell whose times they are.
    if (unread.length > unreadTimes.length) throw new Error(`${companyId}: las listas no se pueden leer`);
    return toCalendarLists(contents, unreadTimes);
  }

  private async syncWindow<Row>(
    collection: DateDeltaCollection<Row>,
    companyId: string,
    window: AgendaWindow,
    dates: DateRange | null,
    isRedundant: (collectionName: string) => boolean,
  ): Promise<Row[]> {
    const held = await collection.held().catch(() => null);
    const rows = await collection.sync(window, dates);
    if (window.key === MAIN_WINDOW && !isSameRange(held?.range, window)) {
      // What is left over does no harm, and the rows are there.
      await this.dropWhere(companyId, isRedundant).catch(captureError);
    }
    return rows;
  }

  private async dropWhere(companyId: string, isRedundant: (collectionName: string) => boolean) {
    const names = await this.store.collections(`agenda:${companyId}:`);
    for (const name of names.filter(isRedundant)) {
      const known = this.bookings.get(name) ?? this.dayOffs.get(name) ?? this.clientBookings.get(name);
      // Cleared through its own object, which then refuses what a running sync still brings.
      await (known ? known.clear() : this.store.clear(name));
    }
  }

  private bookingsIn(owner: AgendaOwner, { key }: AgendaWindow): DateDeltaCollection<AgendaBooking> {
    const name = `${prefixOf(owner)}bookings:${key}`;
    return this.windowed(this.bookings, name, BOOKINGS, '/api/admin/bookings/sync', owner.companyId);
  }

  private dayOffsIn(companyId: string, { key }: AgendaWindow): DateDeltaCollection<DayOff> {
    const name = `agenda:${companyId}:holidays-v2:${key}`;
    return this.windowed(this.dayOffs, name, DAY_OFFS, '/api/admin/holidays/sync', companyId);
  }

  private windowed<Row extends { date: string }>(
    known: Map<string, DateDeltaCollection<Row>>,
    name: string,
    schema: RowSchema<Row>,
    path: string,
    companyId: string,
  ): DateDeltaCollection<Row> {
    return oneFor(known, name, () => {
      return new DateDeltaCollection(
        this.store,
        name,
        schema,
        ({ date }) => date,
        ({ from, to }, since, cursor) =>
          this.http.post(path, { from, to, since, cursor, pageSize: PAGE_SIZE }, { companyId, reads: true }),
      );
    });
  }

  private bookingsOf(owner: AgendaOwner, clientId: string): PagedDeltaCollection<AgendaBooking> {
    const { companyId } = owner;
    return oneFor(this.clientBookings, `${prefixOf(owner)}client:${clientId}`, (name) => {
      return new PagedDeltaCollection(this.store, name, BOOKINGS, (since, cursor) =>
        this.http.get(apiPath`/api/admin/clients/${clientId}/bookings/sync`, {
          companyId,
          params: { since, cursor },
        }),
      );
    });
  }

  private listsOf(companyId: string) {
    return this.lists.get(companyId, `agenda:${companyId}:calendar-lists`);
  }
}

function prefixOf(owner: AgendaOwner): string {
  return `agenda:${owner.companyId}:${ownerKey(owner)}:`;
}

/** Whether the collection holds a month, named after the prefix, that the window holds as well. */
function isMonthIn({ from, to }: DateRange, collectionName: string, prefix: string): boolean {
  const firstDay = `${collectionName.slice(prefix.length)}-01`;
  return collectionName.startsWith(prefix) && firstDay >= from && firstDay <= to;
}

function isSameRange(held: DateRange | undefined, { from, to }: DateRange): boolean {
  return held?.from === from && held.to === to;
}

async function windowSyncedAt<Row>(
  collection: DateDeltaCollection<Row>,
  window: DateRange,
): Promise<string | null> {
  const held = await collection.held();
  return held && isSameRange(held.range, window) ? held.syncedAt : null;
}
