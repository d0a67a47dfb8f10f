import { obstacleTo } from './obstacle-to';
import { doOverlap, inDays, minutesOf } from './schedule';
import { createDemoServer } from './server';

afterEach(() => jest.useRealTimers());

test.each([0, 1, 2, 3, 4, 5, 6])(
  'whoever looks in %i days finds full salons, and nobody booked twice',
  async (days) => {
    const now = new Date(Date.now() + days * 24 * 60 * 60 * 1000);
    jest.useFakeTimers({ now, doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'queueMicrotask'] });
    const { world } = await createDemoServer();
    const bookings = world.bookings.filter(({ status }) => status !== 'cancelled');
    const today = (companyId: string) =>
      bookings.filter((booking) => booking.companyId === companyId && booking.date === inDays(0)).length;
    expect([today('estudio-norte'), today('barberia-sur')]).toEqual([20, 20]);

    const wrong = bookings.filter((booking) => {
      const { companyId, employeeId, date } = booking;
      const company = world.companies.find(({ id }) => id === companyId)!;
      return (
        obstacleTo(company, booking, minutesOf(booking)) ||
        bookings.some(
          (other) =>
            other !== booking &&
            other.date === date &&
            other.employeeId === employeeId &&
            doOverlap(other, booking),
        )
      );
    });
    expect(wrong).toEqual([]);
  },
);
