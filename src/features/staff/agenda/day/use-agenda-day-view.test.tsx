import { act, renderHook, waitFor } from '@testing-library/react-native';

import { type AgendaAccess, type DayOff, type EntryType, type WorkOverride } from '#/modules/agenda';
import { agendaBooking } from '#/testing/agenda-booking';
import { agendaReads } from '#/testing/agenda-reads';
import { withContainer } from '#/testing/with-container';

import { agendaDetailMode } from './agenda-detail-mode';
import { useAgendaDayView } from './use-agenda-day-view';

const READABLE = { dayOffs: true, weeklyClosures: true, artists: true, services: true, hours: true };
const accessTo = (...types: EntryType[]): AgendaAccess => ({
  owner: { companyId: 'salon', scope: 'company' },
  visible: null,
  show: new Set(types),
  context: { ...READABLE, absenceTypes: true },
});

const hours = { startTime: '10:00', endTime: '14:00' };
const data = {
  bookings: [agendaBooking('1', '10:00-11:00'), agendaBooking('2', '10:00-11:00', { date: '2026-03-04' })],
  dayOffs: [{ id: 'h', date: '2026-03-02', employeeId: 'bea', startTime: null, endTime: null } as DayOff],
  lists: { workOverrides: [{ id: 'o', employeeId: 'ana', date: '2026-03-02', ...hours } as WorkOverride] },
};

test.each<[EntryType[], number, string[]]>([
  [['appointment', 'off'], 1, ['off-h', 'off-hours-ana-0', 'off-hours-ana-1']],
  [['appointment'], 1, ['off-hours-ana-0', 'off-hours-ana-1']],
  [['off'], 0, ['off-h', 'off-hours-ana-0', 'off-hours-ana-1']],
])('a day that shows %j', async (types, blocks, bands) => {
  const { wrapper } = withContainer(agendaReads(data));
  const { result } = renderHook(() => useAgendaDayView(accessTo(...types), '2026-03-02'), { wrapper });
  await waitFor(() => expect(result.current.timeline.absences.map(({ key }) => key).sort()).toEqual(bands));
  expect(result.current.timeline.blocks).toHaveLength(blocks);
});

test('two quick steps go two days on; without a network stored days show, also those without bookings', async () => {
  const { wrapper } = withContainer(agendaReads({ ...data, isOffline: true }));
  const { result } = renderHook(() => useAgendaDayView(accessTo('appointment'), '2026-03-02'), { wrapper });
  await waitFor(() => expect(result.current.isOffline).toBe(true), { timeout: 4000 });
  act(() => {
    result.current.shift(1);
    result.current.shift(1);
  });
  expect(result.current).toMatchObject({ date: '2026-03-04', isOffline: true, isError: false });
  await waitFor(() => expect(result.current.timeline.blocks).toHaveLength(1));
  act(() => result.current.shift(1));
  await waitFor(() => expect(result.current.isPending).toBe(false));
  expect(result.current).toMatchObject({ isOffline: true, isError: false, timeline: { blocks: [] } });
});

test('a booking opens beside the day as long as there is room', () => {
  const modes = [
    agendaDetailMode('expanded', 3),
    agendaDetailMode('expanded', 4),
    agendaDetailMode('medium', 1),
  ];
  expect(modes).toEqual(['docked', 'floating', 'screen']);
});
