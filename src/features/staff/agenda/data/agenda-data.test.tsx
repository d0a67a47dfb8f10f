import { focusManager } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';

import { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { queryClient } from '#/core/query/query-client';
import { type SyncChange, SyncEngine } from '#/core/sync/sync-engine';
import { type AgendaAccess, type AgendaOwner, agendaWindow, createAgendaModule } from '#/modules/agenda';
import { useAgendaDay, useBookingsBetween } from '#/queries/agenda/use-agenda-bookings';
import { useAgendaContext } from '#/queries/agenda/use-agenda-context';
import { agendaBooking } from '#/testing/agenda-booking';
import { withContainer } from '#/testing/with-container';

import { useAgendaRealtime } from './use-agenda-realtime';

const at = (second: number) => `2026-03-02T10:00:${String(second).padStart(2, '0')}Z`;
const owner: AgendaOwner = { companyId: 'salon', scope: 'company' };
const march = agendaWindow('2026-03-01');

/** What the server has, each with the second of its last change. */
let bookings: { id: string; date: string; changed: number }[];
let second: number;
let isOffline: boolean;
const requests = jest.fn();

async function post(path: string, body: { from: string; to: string; since: string | null }) {
  requests(path);
  if (isOffline) throw new TypeError('fetch failed');
  if (path.includes('catalog')) return { parts: {} };
  second += 1;
  const changed = bookings
    .filter(({ date, changed }) => date >= body.from && date <= body.to && at(changed) > (body.since ?? ''))
    .map(({ id, date }) => ({ ...agendaBooking(id, '10:00-11:00', { date }), status: 0 }));
  return { changed, removedIds: [], syncedAt: at(second) };
}

const syncEngine = new SyncEngine({ debounceMs: 0 });
let agenda: ReturnType<typeof createAgendaModule>;
let tell: (change: SyncChange | null) => void;
const calendarChanges = { subscribe: (_: string, listener: typeof tell) => ((tell = listener), () => {}) };
let wrapper: ReturnType<typeof withContainer>['wrapper'];

const book = (id: string, date: string) => bookings.push({ id, date, changed: second + 1 });
const idsIn = (rows: readonly { id: string }[] | null) => rows?.map(({ id }) => id).sort();

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  agenda = createAgendaModule({
    staffHttpClient: { post: post as StaffHttpClient['post'] } as StaffHttpClient,
    rowStore: new SqliteRowStore(),
  });
  ({ wrapper } = withContainer({ ...agenda, calendarChanges, syncEngine }, queryClient));
  second = 0;
  isOffline = false;
  bookings = [];
  book('today', '2026-03-02');
  book('autumn', '2026-09-30');
  requests.mockClear();
});
afterEach(() => queryClient.clear());

test('a change shows after one request, and after none when something else has synced it already', async () => {
  const { result } = renderHook(
    () => {
      useAgendaRealtime('salon');
      return useBookingsBetween(owner, march, '2026-03-01');
    },
    { wrapper },
  );
  await waitFor(() => expect(idsIn(result.current.data)).toEqual(['autumn', 'today']));

  book('told', '2026-03-02');
  tell({ collection: 'bookings', modifiedAt: at(second + 1) });
  await waitFor(() => expect(idsIn(result.current.data)).toEqual(['autumn', 'today', 'told']));
  expect(requests).toHaveBeenCalledTimes(2);

  book('found', '2026-03-02');
  const changed = at(second);
  await agenda.syncAgendaBookingsUseCase.execute(owner, march);
  tell({ collection: 'bookings', modifiedAt: changed });
  await waitFor(() => expect(idsIn(result.current.data)).toEqual(['autumn', 'found', 'today', 'told']));
  await syncEngine.flush();
  expect(requests).toHaveBeenCalledTimes(3);
});

test('people who return to the app have what they see synced once', async () => {
  const { result } = renderHook(
    () => {
      useAgendaRealtime('salon');
      return useBookingsBetween(owner, march, '2026-03-01');
    },
    { wrapper },
  );
  await waitFor(() => expect(result.current.data).toHaveLength(2));
  focusManager.setFocused(false);
  focusManager.setFocused(true);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  book('new', '2026-03-02');
  tell(null);
  await waitFor(() => expect(result.current.data).toHaveLength(3));
  expect(requests).toHaveBeenCalledTimes(2);
});

test('no month is lost where another today counts', async () => {
  const { result } = renderHook(() => useBookingsBetween(owner, march, '2026-03-01'), { wrapper });
  await waitFor(() => expect(result.current.data).toHaveLength(2));

  book('new', '2026-03-02');
  await agenda.syncAgendaBookingsUseCase.execute(owner, agendaWindow('2026-02-28'));
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(idsIn(result.current.data)).toContain('autumn');
  syncEngine.notify({ collection: 'bookings', modifiedAt: at(0) });
  await waitFor(() => expect(idsIn(result.current.data)).toEqual(['autumn', 'new', 'today']));
});

test('the bookings of several months come from all windows between', async () => {
  book('summer', '2026-08-12');
  book('elsewhere', '2026-07-19');
  const dates = { from: '2026-07-20', to: '2026-09-30' };
  const { result } = renderHook(() => useBookingsBetween(owner, dates, '2026-01-15'), { wrapper });
  await waitFor(() => expect(idsIn(result.current.data)).toEqual(['autumn', 'summer']));

  book('new', '2026-08-13');
  syncEngine.notify({ collection: 'bookings', modifiedAt: at(second + 1) });
  await waitFor(() => expect(idsIn(result.current.data)).toContain('new'));
});

test('a squad with other members has other bookings', async () => {
  const squad = (members: string): AgendaOwner => ({ companyId: 'salon', scope: 'squad', members });
  const { result, rerender } = renderHook(
    ({ members }: { members: string }) => useBookingsBetween(squad(members), march, '2026-03-01'),
    { wrapper, initialProps: { members: 'a' } },
  );
  await waitFor(() => expect(result.current.data).toHaveLength(2));
  rerender({ members: 'b' });
  expect(result.current.data).toBeNull();
  await waitFor(() => expect(result.current.data).toHaveLength(2));
});

test('dates without bookings are told from dates that nobody has read', async () => {
  bookings = [];
  await agenda.syncAgendaBookingsUseCase.execute(owner, march);
  isOffline = true;
  const [known, unknown] = ['2026-03-01', '2027-03-01'].map((date) =>
    renderHook(() => useAgendaDay(owner, date, date), { wrapper }),
  );
  await waitFor(
    () => {
      expect(unknown!.result.current).toMatchObject({ data: null, isError: true });
      expect(known!.result.current).toMatchObject({ data: [], isSyncFailed: true, isError: false });
    },
    // Both reads are tried three times.
    { timeout: 10_000 },
  );
});

test('what may not be read is never asked for', async () => {
  const context = { dayOffs: false, weeklyClosures: false, artists: true, services: false, hours: false };
  const access: AgendaAccess = { owner, visible: null, context: { ...context, absenceTypes: false } };
  const { result } = renderHook(() => useAgendaContext(access, { year: 2026, month: 2 }), { wrapper });
  await waitFor(() => expect(requests).toHaveBeenCalledTimes(1));
  result.current.refetch();
  await waitFor(() => expect(requests.mock.calls).toEqual(Array(2).fill(['/api/admin/catalog/sync'])));
  expect(result.current.data.dayOffs).toEqual([]);
});
