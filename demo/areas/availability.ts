/*
 * Answers which days of a month and which times of a day can be booked, for one service or
 * several. Each route checks for a consumer session, then brings its query or body into one shape:
 * daysOf takes a list of items, slotsOf one wish with its fixed siblings. The single-service
 * routes therefore pass a list of one item, or no siblings.
 */
import { z } from 'zod';

import type { Area } from '../area';
import { companyWith } from '../companies';
import { Time } from '../fields';
import { hasRoom, isOpen, isTooLate, timesOf } from '../schedule';
import type { World } from '../world';

const companyId = z.string();
const employeeId = z.string().nullable();
/**
 * A query can't carry null, so a missing id becomes null here; bodies have to send the null
 * themselves.
 */
const anyEmployee = z
  .string()
  .optional()
  .transform((id) => id ?? null);
const serviceId = z.string();
/**
 * Query values arrive as text, hence the coercion.
 */
const year = z.coerce.number().int();
const month = z.coerce.number().int().min(1).max(12);
const date = z.iso.date();

const MonthQuery = z.object({ companyId, serviceId, employeeId: anyEmployee, year, month });
const MonthBody = z.object({ companyId, items: z.array(z.object({ serviceId, employeeId })), year, month });
const DayQuery = z.object({ companyId, serviceId, employeeId: anyEmployee, date });
const DayBody = z.object({
  companyId,
  serviceId,
  employeeId,
  date,
  fixedSiblings: z.array(z.object({ serviceId, employeeId, startTime: Time })),
});

/** When a service, or several for one visit, can be had. */
export const addAvailability: Area = (api, world, sessions) => {
  api.get('/api/availability/month', async (request) => {
    sessions.consumer(request);
    const { serviceId, employeeId, ...asked } = MonthQuery.parse(request.query);
    return daysOf(world, { ...asked, items: [{ serviceId, employeeId }] });
  });

  api.post('/api/availability/multi-service/month', async (request) => {
    sessions.consumer(request);
    return daysOf(world, MonthBody.parse(request.body));
  });

  api.get('/api/availability/day', async (request) => {
    sessions.consumer(request);
    return slotsOf(world, { ...DayQuery.parse(request.query), fixedSiblings: [] });
  });

  api.post('/api/availability/multi-service/item-day', async (request) => {
    sessions.consumer(request);
    return slotsOf(world, DayBody.parse(request.body));
  });
};

/** The days of a month for which clients may still book and that the company is open on. */
function daysOf(world: World, asked: z.infer<typeof MonthBody>) {
  const company = companyWith(asked.companyId, world);
  // Date counts months from 0 and asked.month from 1, so this is day 0 of the following month,
  // which is the last day of the one asked for: 2024 and 2 give 29.
  const lastDay = new Date(asked.year, asked.month, 0).getDate();
  const prefix = `${asked.year}-${String(asked.month).padStart(2, '0')}`;
  // Days filtered out are missing from the answer; a full day stays in, with hasAvailability
  // false.
  return Array.from({ length: lastDay }, (_, index) => `${prefix}-${String(index + 1).padStart(2, '0')}`)
    .filter((day) => !isTooLate(company, day, '24:00') && isOpen(company, day))
    .map((day) => ({ date: day, hasAvailability: hasRoom(world, company, day, asked.items) }));
}

/**
 * A time without a place is still listed, as not available.
 */
function slotsOf(world: World, { fixedSiblings, date: day, ...wish }: z.infer<typeof DayBody>) {
  return timesOf(world, companyWith(wish.companyId, world), day, wish, fixedSiblings).map(
    ({ time, place }) => ({
      time: `${time}:00`,
      available: place !== null,
    }),
  );
}
