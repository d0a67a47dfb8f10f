import { book, cancel } from './agenda';
import { companyWith } from './companies';
import { openDay, timesOf } from './schedule';
import type { Company } from './records';
import { createDemoServer } from './server';
import type { World } from './world';

let world: World;
let salon: Company;

beforeAll(async () => {
  ({ world } = await createDemoServer());
  salon = companyWith('estudio-norte', world);
});

test('the times shown as free are those that can be booked beside the rest of the visit', () => {
  const wish = { serviceId: 'color', employeeId: null };
  const other = { serviceId: 'corte', employeeId: null, startTime: '16:00' };
  const outcomes = [1, 2, 3, 4].flatMap((nth) => {
    const date = openDay(salon, nth);
    return timesOf(world, salon, date, wish, [other]).map(({ time, place }) => {
      const bookIt = () => book(world, salon, 'noa', date, [{ ...wish, startTime: time }, other]);
      if (place) cancel(world, salon, bookIt());
      else expect(bookIt).toThrow();
      return place !== null;
    });
  });
  expect(new Set(outcomes)).toEqual(new Set([true, false]));
});

test('clients book as far ahead as the salon asks for', () => {
  const date = openDay(salon, 6);
  const wish = { serviceId: 'corte', employeeId: null };
  const firstTime = (day: string) => timesOf(world, salon, day, wish)[0]?.time;
  salon.toleranceHours = (Date.parse(`${date}T11:59`) - Date.now()) / (60 * 60 * 1000);
  expect([openDay(salon, 5), date, openDay(salon, 7)].map(firstTime)).toEqual([undefined, '12:00', '09:00']);
  expect(() => book(world, salon, 'noa', date, [{ ...wish, startTime: '11:30' }])).toThrow('SLOT_TAKEN');
  salon.toleranceHours = null;
});

test('a time that is given up is offered to whoever waits for it', () => {
  const [waiting] = world.waitlist;
  const isHers = ({ date, employeeId }: { date: string; employeeId: string }) =>
    date === waiting?.fromDate && employeeId === waiting.employeeId;
  const visits = world.bookings.filter(isHers);
  cancel(world, salon, [visits[0]!]);
  expect(waiting?.offer).toBeNull();
  cancel(world, salon, [visits.find(({ startTime }) => startTime === '16:00')!]);
  expect(waiting?.offer).toMatchObject({ serviceId: 'corte', startTime: '16:00' });
  expect(world.notifications.at(-1)).toMatchObject({ type: 'WaitlistOffer', waitlistEntryId: waiting?.id });
});
