import { act, renderHook, waitFor } from '@testing-library/react-native';

import { type CompanySession, useAccountsStore } from '#/modules/accounts';
import {
  type AgendaAccess,
  type AgendaArtist,
  agendaAccess,
  createAgendaModule,
  NO_FILTER,
} from '#/modules/agenda';
import { agendaReads } from '#/testing/agenda-reads';
import { withContainer } from '#/testing/with-container';

import { useAgendaFilter } from './use-agenda-filter';

const artists = ['ana', 'bea', 'eva'].map((id) => ({ id, name: id, isActive: id !== 'eva' }) as AgendaArtist);

/** Ana sees with these rights what the day and the month screen show. */
function showBoth(permissions: string[]) {
  const session: CompanySession = {
    companyId: 'salon',
    permissions,
    employeeId: 'ana',
    squadEmployeeIds: ['zoe'],
    fullService: true,
    timeZone: null,
    disabledModules: [],
  };
  act(() => useAccountsStore.getState().setActive({ kind: 'company', companyId: 'salon' }, session));
  const access = agendaAccess(session) as AgendaAccess;
  const { wrapper } = withContainer({
    ...createAgendaModule({} as Parameters<typeof createAgendaModule>[0]),
    ...agendaReads({ lists: { artists } }),
  });
  return renderHook(() => [useAgendaFilter(access), useAgendaFilter(access)] as const, { wrapper }).result;
}

test('a squad comes first, until somebody wants to see others; the device remembers it', async () => {
  const shown = showBoth(['bookings.read', 'holidays.read']);
  await waitFor(() => expect(shown.current[0].artists.map(({ id }) => id)).toEqual(['ana', 'bea']));
  expect(shown.current[1]).toMatchObject({ active: true, filtered: { visible: new Set(['zoe', 'ana']) } });

  act(() => shown.current[0].setFilter(NO_FILTER));
  await waitFor(() => expect(shown.current[1]).toMatchObject({ active: false, filtered: { visible: null } }));
  act(() => shown.current[0].setFilter({ artists: ['bea'], types: ['off'] }));
  const later = showBoth(['bookings.read', 'holidays.read']);
  await waitFor(() => expect(later.current[0].filter).toEqual({ artists: ['bea'], types: ['off'] }));
  expect(later.current[0].filtered).toMatchObject({ visible: new Set(['bea']), show: new Set(['off']) });
});

test('who sees only bookings, and only their own, has nothing to choose', async () => {
  const shown = showBoth(['bookings.read.own']);
  await waitFor(() => expect(shown.current[0].filter).toEqual(NO_FILTER));
  expect(shown.current[0]).toMatchObject({ artists: [], typesOffered: false, active: false });
});
