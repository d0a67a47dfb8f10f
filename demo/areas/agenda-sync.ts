import { z } from 'zod';

import { AGENDA_COLLECTIONS } from '../../src/modules/agenda/calendar/agenda-collections';
import { hasEmployee } from '../../src/modules/agenda/employee-set';
import type { DayOff } from '../../src/modules/agenda/records/types';
import { AgendaJournal } from '../agenda-journal';
import type { AgendaRow } from '../agenda-row';
import type { Area } from '../area';
import { PageQuery } from '../page-query';
import type { HistoryEntry } from '../records';
import { demand, readableEmployees } from '../staff-rights';

declare module '../world' {
  interface World {
    bookingHistory: HistoryEntry[];
    journal: AgendaJournal;
  }
}

const WindowPage = PageQuery.extend({ from: z.iso.date(), to: z.iso.date() });

/** What the staff's app keeps of the agenda, page by page. */
export const addAgendaSync: Area = (api, world, sessions) => {
  world.journal = new AgendaJournal(world);

  api.addHook('onSend', async (request) => {
    const isRead = ['GET', 'OPTIONS'].includes(request.method) || request.url.includes('/sync');
    // The feeds are read by POST, and no post is of an agenda.
    if (isRead || request.url.startsWith('/api/posts/')) return;
    world.journal.update(sessions.sender(request)?.name);
  });

  api.post('/api/admin/bookings/sync', async (request) => {
    const { company, member } = sessions.staff(request);
    const { from, to, ...page } = WindowPage.parse(request.body);
    const readable = readableEmployees(member);
    return world.journal.page<AgendaRow>(
      company,
      AGENDA_COLLECTIONS.bookings,
      page,
      ({ date, employeeId }) => date >= from && date <= to && hasEmployee(readable, employeeId),
    );
  });

  api.get<{ Params: { id: string } }>('/api/admin/clients/:id/bookings/sync', async (request) => {
    const { company, member } = sessions.staff(request);
    const readable = readableEmployees(member);
    return world.journal.page<AgendaRow>(
      company,
      AGENDA_COLLECTIONS.bookings,
      PageQuery.parse(request.query),
      ({ clientId, employeeId }) => clientId === request.params.id && hasEmployee(readable, employeeId),
    );
  });

  api.post('/api/admin/holidays/sync', async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'holidays.read');
    const { from, to, ...page } = WindowPage.parse(request.body);
    return world.journal.page<DayOff>(
      company,
      AGENDA_COLLECTIONS.holidays,
      page,
      ({ date }) => date >= from && date <= to,
    );
  });
};
