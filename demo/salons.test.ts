import { obstacleTo } from './obstacle-to';
import type { Booking } from './records';
import { doOverlap, inDays, minutesOf } from './schedule';
import { createDemoServer } from './server';

const DAY_MS = 24 * 60 * 60 * 1000;

let firstSeen: string[];

afterEach(() => jest.useRealTimers());

test.each([0, 1, 2, 3, 4, 5, 6])(
  '%i days from now, today is as full, and nobody is booked twice',
  async (days) => {
    jest.useFakeTimers({
      now: Date.now() + days * DAY_MS,
      doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'queueMicrotask'],
    });
    const { world } = await createDemoServer();
    const bookings = world.bookings.filter(({ status }) => status !== 'cancelled');

    const today = bookings.filter(({ date }) => date === inDays(0));
    expect(today.length).toBeGreaterThan(35);
    const seen = today.map(
      ({ employeeId, startTime, serviceId }) => `${employeeId} ${startTime} ${serviceId}`,
    );
    firstSeen ??= seen;
    expect(seen).toEqual(firstSeen);

    const isWrong = (booking: Booking) => {
      const company = world.companies.find(({ id }) => id === booking.companyId)!;
      const isTwice = bookings.some(
        (other) =>
          other !== booking &&
          other.date === booking.date &&
          other.employeeId === booking.employeeId &&
          doOverlap(other, booking),
      );
      return isTwice || obstacleTo(company, booking, minutesOf(booking)) !== null;
    };
    expect(bookings.filter(isWrong)).toEqual([]);
  },
);
