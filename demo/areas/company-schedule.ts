import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import type { Schedule } from '../records';
import { reschedule } from '../reschedule';
import { BusinessHoursBody, SCHEDULE_RESOURCES, type ScheduleRow } from '../schedule-resources';
import { demand } from '../staff-rights';

type RowRequest = FastifyRequest<{ Params: { id: string } }>;

/** When a company and its artists work. */
export const addCompanySchedule: Area = (api, world, sessions) => {
  api.put('/api/admin/business-hours', async (request, reply) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'business-hours.update');
    const businessHours = BusinessHoursBody.parse(request.body);
    reschedule(world, company, { businessHours }, 'HOURS_LEAVE_BOOKINGS_OUTSIDE');
    return reply.code(204).send();
  });

  for (const [name, resource] of Object.entries(SCHEDULE_RESOURCES)) {
    const { list, Body, rightTo, conflict, deletionConflict } = resource;
    const path = `/api/admin/${name}`;

    /** Takes the row that the address names out of the others. */
    function pick(request: RowRequest) {
      const { company, member } = sessions.staff(request);
      const rows: ScheduleRow[] = company[list];
      const row = rows.find(({ id }) => id === request.params.id);
      if (!row) throw new ApiError(404, 'NOT_FOUND');
      return { company, member, row, others: rows.filter((other) => other !== row) };
    }

    api.post(path, async (request) => {
      const { company, member } = sessions.staff(request);
      const rows = Body.parse(request.body).map((row) => ({ ...row, id: randomUUID() }));
      for (const { employeeId } of rows) demand(member, rightTo('create'), employeeId);
      reschedule(world, company, changeOf([...company[list], ...rows]), conflict);
      return rows[0];
    });

    api.put(`${path}/:id`, async (request: RowRequest, reply) => {
      const { company, member, row: former, others } = pick(request);
      const [row] = Body.parse(request.body).map((body) => ({ ...body, id: former.id }));
      for (const { employeeId } of [former, row!]) demand(member, rightTo('update'), employeeId);
      reschedule(world, company, changeOf([...others, row!]), conflict);
      return reply.code(204).send();
    });

    api.delete(`${path}/:id`, async (request: RowRequest, reply) => {
      const { company, member, row, others } = pick(request);
      demand(member, rightTo('delete'), row.employeeId);
      reschedule(world, company, changeOf(others), deletionConflict);
      return reply.code(204).send();
    });

    const changeOf = (rows: ScheduleRow[]) => ({ [list]: rows }) as Partial<Schedule>;
  }
};
