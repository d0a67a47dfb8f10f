import { catalogService } from '#/testing/catalog-service';

import {
  addService,
  type BookingDraft,
  currentDraft,
  isComplete,
  reconcileTime,
  setDate,
  setEmployee,
  setTime,
  siblingsFor,
  startWith,
  toRequestItems,
  totalDuration,
  withoutGone,
} from './booking-draft';
import type { ServiceCatalog } from './catalog-schemas';
import type { EmployeeOption } from './employees-for';
import { idempotencyKeyOf } from './idempotency-key-of';

const marta: EmployeeOption = {
  id: 'marta',
  name: 'Marta',
  photoBlobId: null,
  price: 25,
  durationMinutes: 60,
};

const one = startWith(catalogService('cut', { multiBookingOrder: 2 }), '2026-03-05');
const two = addService(one, catalogService('color'));
const three = addService(two, catalogService('shave'));
const timesOf = (draft: BookingDraft) => draft.items.map(({ startTime }) => startTime);
const timed = (draft: BookingDraft, ...times: (string | null)[]) =>
  draft.items.reduce((changed, item, i) => setTime(changed, item.service.id, times[i] ?? null), draft);

test('a visit holds three different services; without a change the draft stays the same one', () => {
  expect(three.items.map((item) => item.service.id)).toEqual(['cut', 'color', 'shave']);
  expect(addService(two, catalogService('cut'))).toBe(two);
  expect(addService(three, catalogService('nails'))).toBe(three);
});

test('another artist clears the time of one service, a date those of all', () => {
  const draft = timed(two, '10:00', '11:00');
  expect(timesOf(setEmployee(draft, 'color', null))).toEqual(['10:00', null]);
  expect(timesOf(setDate(draft, '2026-03-05'))).toEqual([null, null]);
  expect(timesOf(draft)).toEqual(['10:00', '11:00']);
});

test.each([
  ['a time that is still free stays', 'cut', ['10:00', null], '10:00'],
  ['the first service never gets a time that nobody chose', 'cut', ['09:00', null], null],
  ['a service gets the first free time after the one before it', 'color', ['10:00', '09:00'], '11:00'],
  ['where none is free after that, the customer chooses', 'color', ['10:30', null], null],
  ['a service after one without a time waits', 'color', [null, '09:00'], null],
  ['a service that the draft lacks has none', 'nails', ['10:00', '10:00'], null],
])('%s', (_, serviceId, times, expected) => {
  const slots = ['09:00', '10:00', '11:00'].map((time) => ({ time, available: time !== '09:00' }));
  expect(reconcileTime(timed(two, ...times), serviceId, slots)).toBe(expected);
  expect(reconcileTime(timed(two, ...times), serviceId, [])).toBeNull();
});

test('what the app chose follows a changed service and stands in nobody’s way; what the customer chose stays', () => {
  const draft = setTime(timed(three, '10:00', null, '15:00'), 'color', '11:00', true);
  const siblingsOf = (serviceId: string) => siblingsFor(draft, serviceId).map((sibling) => sibling.serviceId);
  expect(siblingsOf('cut')).toEqual(['shave']);
  expect(siblingsOf('shave')).toEqual(['cut', 'color']);
  expect(timesOf(setTime(draft, 'cut', '12:00'))).toEqual(['12:00', null, '15:00']);
  expect(timesOf(setEmployee(draft, 'cut', marta))).toEqual([null, null, '15:00']);
  expect(timesOf(setTime(draft, 'shave', '16:00'))).toEqual(['10:00', '11:00', '16:00']);
  const agreed = setTime(draft, 'color', '11:00');
  expect(timesOf(setTime(agreed, 'cut', '12:00'))).toEqual(['12:00', '11:00', '15:00']);
  const services = [catalogService('color'), catalogService('shave')];
  expect(timesOf(withoutGone(draft, { categories: [], services, employees: [] }))).toEqual([null, '15:00']);
});

test('the request lists the services as they are performed', () => {
  expect(isComplete(timed(three, '10:00', '11:00'))).toBe(false);
  expect(isComplete({ ...timed(one, '10:00'), date: null })).toBe(false);
  const draft = timed(setEmployee(three, 'color', marta), '10:00', '11:00', '12:00');
  expect(isComplete(draft) && toRequestItems(draft)).toEqual([
    { serviceId: 'color', employeeId: 'marta', startTime: '11:00' },
    { serviceId: 'shave', employeeId: null, startTime: '12:00' },
    { serviceId: 'cut', employeeId: null, startTime: '10:00' },
  ]);
});

test('the other services with a time end when their artist is done, after midnight too', () => {
  const draft = timed(setEmployee(three, 'cut', marta), '22:30', '23:30');
  expect(siblingsFor(draft, 'shave')).toEqual([
    { serviceId: 'cut', employeeId: 'marta', startTime: '22:30', endTime: '23:30' },
    { serviceId: 'color', employeeId: null, startTime: '23:30', endTime: '00:15' },
  ]);
  expect(siblingsFor(draft, 'cut')).toHaveLength(1);
  expect(totalDuration(draft)).toBe(60 + 45 + 45);
});

test('a draft is shown with the terms that the catalog has by now, and keeps what the catalog lacks', () => {
  const draft = timed(setEmployee(setEmployee(two, 'cut', marta), 'color', marta), '10:00', '12:00');
  const current = currentDraft(draft, {
    categories: [],
    services: [catalogService('cut', { price: 35 })],
    employees: [
      {
        id: 'marta',
        name: 'Marta',
        photoBlobId: null,
        services: [{ serviceId: 'cut', price: 40, durationMinutes: 90 }],
      },
    ],
  });
  expect(current.items).toMatchObject([
    { service: { price: 35 }, employee: { price: 40, durationMinutes: 90 }, startTime: '10:00' },
    { service: { price: 30 }, employee: marta, startTime: '12:00' },
  ]);
  expect(siblingsFor(current, 'color')).toMatchObject([{ endTime: '11:30' }]);
});

test('what the catalog no longer has goes, and nothing else', () => {
  const draft = timed(setEmployee(two, 'cut', marta), '10:00', '12:00');
  const catalog: ServiceCatalog = {
    categories: [],
    services: two.items.map(({ service }) => service),
    employees: [{ ...marta, services: [{ serviceId: 'cut', price: 40, durationMinutes: 90 }] }],
  };
  expect(withoutGone(draft, catalog)).toBe(draft);
  expect(withoutGone(draft, { ...catalog, employees: [] }).items).toMatchObject([
    { employee: null, startTime: null },
    { startTime: '12:00' },
  ]);
  expect(withoutGone(draft, { ...catalog, services: [catalogService('color')] }).items).toEqual([
    draft.items[1],
  ]);
});

test('each draft has one key', () => {
  const key = idempotencyKeyOf(two);
  expect(idempotencyKeyOf(addService(two, catalogService('cut')))).toBe(key);
  expect(idempotencyKeyOf(setDate(two, '2026-03-05'))).not.toBe(key);
});
