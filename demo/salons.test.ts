import { makeBusy } from './make-busy';
import { doOverlap, inDays, minutesOf } from './schedule';
import { createDemoServer } from './server';
import { obstacleTo } from './workday';
import type { World } from './world';

const DAY_MS = 24 * 60 * 60 * 1000;

let firstSeen: string[];

afterEach(() => jest.useRealTimers());

/** The bookings of artists who are busy with others, or don't work. */
function impossibleBookings({ bookings, companies }: World) {
  const held = bookings.filter(({ status }) => status !== 'cancelled');
  return held.filter((booking) => {
    const company = companies.find(({ id }) => id === booking.companyId)!;
    const isTwice = held.some(
      (other) =>
        other !== booking &&
        other.date === booking.date &&
        other.employeeId === booking.employeeId &&
        doOverlap(other, booking),
    );
    return isTwice || obstacleTo(company, booking, minutesOf(booking));
  });
}

test.each([0, 1, 2, 3, 4, 5, 6])('%i days from now, the salons are as full as today', async (days) => {
  jest.useFakeTimers({
    now: Date.now() + days * DAY_MS,
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'queueMicrotask'],
  });
  const { world } = await createDemoServer();
  const today = world.bookings.filter(({ date }) => date === inDays(0));
  expect(today.length).toBeGreaterThan(35);
  const seen = today.map(({ employeeId, startTime, serviceId }) => `${employeeId} ${startTime} ${serviceId}`);
  firstSeen ??= seen;
  expect(seen).toEqual(firstSeen);
  expect(impossibleBookings(world)).toEqual([]);
});

test('a salon can be made as busy as they get', async () => {
  const { world } = await createDemoServer();
  const [salon] = world.companies;
  makeBusy(world, salon!);
  const bookings = world.bookings.filter(({ companyId }) => companyId === salon!.id);
  const today = bookings.filter(({ date }) => date === inDays(0));
  expect([bookings.length, today.length]).toEqual([600, 80]);
  expect(new Set(today.map(({ employeeId }) => employeeId)).size).toBe(8);
  expect(impossibleBookings(world)).toEqual([]);
});
