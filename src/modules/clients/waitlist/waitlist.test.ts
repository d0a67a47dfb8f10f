import type { ServiceCatalog } from '#/modules/booking-flow';
import type { StaffWaitlistEntry, StaffWaitlistInput } from '#/modules/clients/records/waitlist-schemas';

import {
  canOfferTo,
  canRemoveEntry,
  initialOfferArtist,
  serviceArtists,
  waitlistServices,
} from './waitlist-choices';
import { waitlistInput } from './waitlist-input';
import { clientQueue, waitlistHistory } from './waitlist-queue';

const entry = (id: string, changes: Partial<StaffWaitlistEntry> = {}): StaffWaitlistEntry => ({
  id,
  clientId: 'ana',
  clientName: 'Ana',
  serviceId: 'cut',
  serviceName: 'Cut',
  employeeId: null,
  employeeName: null,
  fromDate: '',
  fromTime: '',
  toDate: '',
  toTime: '',
  state: 'waiting',
  offeredDate: null,
  offeredStartTime: null,
  offeredEmployeeName: null,
  offers: [],
  createdAt: '2026-03-01T10:00:00Z',
  updatedAt: '2026-03-01T10:00:00Z',
  ...changes,
});

test('a client’s places are those in the whole queue, which an offer doesn’t change', () => {
  const entries = [
    entry('second', { clientId: 'eva' }),
    entry('third', { state: 'offered' }),
    entry('gone', { state: 'took' }),
    entry('first', { createdAt: '2026-02-01T10:00:00Z' }),
  ];
  expect(clientQueue(entries, 'ana')).toEqual([
    { entry: entries[3], position: 1 },
    { entry: entries[1], position: 3 },
  ]);
});

test('the history is in the months of the company’s own calendar, the latest first', () => {
  const ended = (updatedAt: string) => entry(updatedAt, { state: 'removed', updatedAt });
  const entries = [
    ended('2026-05-15T04:59:00Z'),
    ended('2026-05-15T05:00:00Z'),
    // Still May in Bogotá.
    ended('2026-06-01T01:00:00Z'),
    ended('2026-06-01T05:00:00Z'),
    entry('waiting', { updatedAt: '2026-06-02T05:00:00Z' }),
  ];
  expect(waitlistHistory(entries, '2026-05-15', 'America/Bogota')).toEqual([
    { month: '2026-06', entries: [entries[3]] },
    { month: '2026-05', entries: [entries[2], entries[1]] },
  ]);
});

test.each<[Partial<StaffWaitlistInput>, object]>([
  [{ clientId: '', serviceId: null }, { field: 'client' }],
  [{ serviceId: null }, { field: 'service' }],
  [{ toTime: '10:00' }, { field: 'range' }],
  [{ fromTime: '09:00' }, { field: 'past' }],
  [{ toTime: '10:01' }, { toTime: '10:01' }],
  [{ toTime: '24:00' }, { toTime: '23:59' }],
])('a new entry with %j gives %j', (changes, expected) => {
  const input = {
    clientId: 'ana',
    serviceId: 'cut',
    employeeId: null,
    fromDate: '2026-03-02',
    fromTime: '10:00',
    toDate: '2026-03-02',
    toTime: '12:00',
    ...changes,
  };
  const validated = () => waitlistInput(input, '2026-03-02T09:00');
  if ('field' in expected) expect(validated).toThrow(expect.objectContaining(expected));
  else expect(validated()).toEqual({ ...input, ...expected });
});

test('people choose among the services and artists for whom they may book', () => {
  const does = (...ids: string[]) => ids.map((serviceId) => ({ serviceId, price: 30, durationMinutes: 45 }));
  const catalog = {
    services: ['cut', 'dye', 'shave'].map((id) => ({ id, name: id })),
    employees: [
      { id: 'luz', name: 'Luz', services: does('cut', 'dye') },
      { id: 'eva', name: 'Eva', services: does('cut') },
    ],
  } as ServiceCatalog;
  const chosen = (bookable: ReadonlySet<string> | null) => ({
    services: waitlistServices(catalog, bookable).map(({ id }) => id),
    artists: serviceArtists(catalog, 'cut', bookable).map(({ id }) => id),
  });
  expect(chosen(null)).toEqual({ services: ['cut', 'dye'], artists: ['eva', 'luz'] });
  expect(chosen(new Set(['eva']))).toEqual({ services: ['cut'], artists: ['eva'] });
  expect(chosen(new Set())).toEqual({ services: [], artists: [] });

  const artists = serviceArtists(catalog, 'cut', null);
  const firstArtist = (employeeId: string | null) => initialOfferArtist(entry('', { employeeId }), artists);
  expect([null, 'luz', 'gone'].map(firstArtist)).toEqual(['eva', 'luz', 'eva']);
  expect([canOfferTo(entry(''), artists), canOfferTo(entry(''), [])]).toEqual([true, false]);
  expect(canOfferTo(entry('', { state: 'offered' }), artists)).toBe(false);
  const mayRemove = (employeeId: string | null) =>
    canRemoveEntry(entry('', { employeeId }), new Set(['luz']));
  expect([null, 'luz', 'eva'].map(mayRemove)).toEqual([false, true, false]);
  expect(canRemoveEntry(entry(''), null)).toBe(true);
});
