/*
 * Checks which stored collections the agenda repository deletes when its main window moves, and
 * that this cleanup neither fails a sync nor leaves a month incomplete. The repository runs on a
 * real row store, while `post` plays the server. Each test gets a new repository, so no collection
 * objects carry over.
 */
import { SqliteRowStore } from '#/core/database/row-store';
import { type AgendaOwner, agendaWindow, windowForMonth } from '#/modules/agenda/records/agenda-windows';
import { agendaBooking } from '#/testing/agenda-booking';

import { DeltaAgendaRepository } from './delta-agenda-repository';

const store = new SqliteRowStore();
const post = jest.fn<Promise<unknown>, [path: string, body: unknown]>();
let agenda: DeltaAgendaRepository;

const squad: AgendaOwner = { companyId: 'salon', scope: 'squad', members: 'new' };
/**
 * Months count from 0, so 7 is August. Seen from January it has a window of its own; the main
 * window of mid-February includes it.
 */
const august = windowForMonth({ year: 2026, month: 7 }, '2026-01-15');
const page = (syncedAt: string, ids: string[] = []) => ({
  changed: ids.map((id) => ({ ...agendaBooking(id, '10:00-11:00', { date: '2026-08-12' }), status: 0 })),
  removedIds: [],
  syncedAt,
  nextCursor: null,
});

beforeEach(async () => {
  await store.clearOthers('', '');
  post.mockReset().mockResolvedValue(page('t1'));
  agenda = new DeltaAgendaRepository({ get: jest.fn(), post }, store);
});

test('a main window that moves makes other collections superfluous', async () => {
  const kept = [
    'agenda:salon:calendar-lists',
    'agenda:salon:holidays-v2:month-2026-08',
    'agenda:salon:squad-new:bookings:month-2025-10',
    'agenda:salon:squad-new:client:eva',
    'agenda:spa:squad-old:client:eva',
  ];
  // In turn: a month that the main window now holds, a squad with other members, and two names
  // without the members' key.
  const dropped = [
    'agenda:salon:squad-new:bookings:month-2026-08',
    'agenda:salon:squad-old:client:eva',
    'agenda:salon:squad:bookings:main',
    'agenda:salon:squad:month:2026-01',
  ];
  for (const name of [...kept, ...dropped]) await store.apply(name, [], [], 't0');
  // A month's window never cleans up, so all the names are still there.
  await agenda.syncBookings(squad, august);
  expect(await store.collections('')).toEqual([...kept, ...dropped].sort());

  await agenda.syncBookings(squad, agendaWindow('2026-02-15'));
  const main = 'agenda:salon:squad-new:bookings:main';
  expect(await store.collections('')).toEqual([...kept, main].sort());

  await store.apply('agenda:salon:squad-old:client:eva', [], [], 't0');
  // A day later the main window has the same range, so nothing is deleted and the old squad's
  // collection stays.
  await agenda.syncBookings(squad, agendaWindow('2026-02-16'));
  expect(await store.collections('agenda:salon:squad-old')).toHaveLength(1);

  // Absences have their own main window, and its first sync deletes only their months.
  await agenda.syncDayOffs('salon', agendaWindow('2026-02-16'));
  expect(await store.collections('agenda:salon:holidays-v2')).toEqual(['agenda:salon:holidays-v2:main']);
});

test('bookings that are there don’t fail because nothing could be deleted', async () => {
  post.mockResolvedValue(page('t1', ['new']));
  jest.spyOn(store, 'collections').mockRejectedValueOnce(new Error('damaged'));
  expect(await agenda.syncBookings(squad, agendaWindow('2026-02-15'))).toHaveLength(1);
});

test('a deleted month takes nothing from a sync that still runs, and comes whole the next time', async () => {
  post.mockResolvedValueOnce(page('t1', ['old']));
  await agenda.syncBookings(squad, august);
  let answer = (_: unknown) => {};
  // Keeps the second August sync waiting, so that the main window can delete the month meanwhile.
  post.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const late = agenda.syncBookings(squad, august);
  await agenda.syncBookings(squad, agendaWindow('2026-02-15'));
  expect(await agenda.getLocalBookings(squad, august, august)).toBeNull();
  // This answer holds only what changed since t1. Stored after the deletion, it would leave a
  // month without 'old', so the sync has to fail.
  answer(page('t2', ['changed since t1']));
  await expect(late).rejects.toThrow('se borraron los datos');
  expect(await store.collections('agenda:salon:squad-new:bookings:month')).toEqual([]);

  post.mockResolvedValue(page('t3', ['old', 'changed since t1']));
  expect(await agenda.syncBookings(squad, august)).toHaveLength(2);
  // The deletion also forgot the time of the last sync, so the whole month is asked for.
  expect(post.mock.lastCall?.[1]).toMatchObject({ from: '2026-08-01', since: null });
  expect(await agenda.getLocalBookings(squad, august, august)).toHaveLength(2);
});
