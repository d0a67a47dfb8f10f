import { act, renderHook, waitFor } from '@testing-library/react-native';

import { SyncEngine } from '#/core/sync/sync-engine';
import type { AgendaOwner } from '#/modules/agenda';
import type { PendingCharge } from '#/modules/clients';
import { useCompanyClients } from '#/queries/clients/use-company-clients';
import { usePackageTemplates } from '#/queries/clients/use-package-templates';
import { usePendingCharges } from '#/queries/clients/use-pending-charges';
import { agendaBooking } from '#/testing/agenda-booking';
import { withContainer } from '#/testing/with-container';

import { useClientBookings } from './use-client-bookings';

const SYNCED_AT = '2026-03-02T10:00:00Z';
const BEFORE = '2026-03-02T09:00:00Z';
const AFTER = '2026-03-02T11:00:00Z';

const syncEngine = new SyncEngine({ debounceMs: 0 });
const gives = <Data,>(data: Data) => ({ execute: jest.fn(async () => data) });

test.each([
  ['clients', AFTER, 2],
  ['bookings', AFTER, 2],
  ['bookings', BEFORE, 1],
  ['ledger', AFTER, 1],
])(
  'after a change in %s at %s the clients have been synced %i times',
  async (collection, modifiedAt, times) => {
    const syncClientsUseCase = gives([]);
    const { wrapper } = withContainer({
      getLocalClientsUseCase: gives([]),
      syncClientsUseCase,
      getClientsSyncedAtUseCase: gives(SYNCED_AT),
      syncEngine,
    });
    const { result } = renderHook(() => useCompanyClients('salon'), { wrapper });
    await waitFor(() => expect(result.current.isSyncSettled).toBe(true));
    syncEngine.notify({ collection, modifiedAt });
    await act(() => syncEngine.flush());
    expect(syncClientsUseCase.execute).toHaveBeenCalledTimes(times);
  },
);

test('the ledger is never asked for those who may not see debts, also when they refresh the screen', async () => {
  const reads = {
    getLocalPendingChargesUseCase: gives<PendingCharge[]>([]),
    syncPendingChargesUseCase: gives<PendingCharge[]>([]),
    getPendingChargesSyncedAtUseCase: gives(null),
  };
  const { wrapper } = withContainer({ ...reads, syncEngine });
  const { result } = renderHook(() => usePendingCharges('salon', false), { wrapper });
  await act(() => result.current.refetch());
  syncEngine.notify();
  await act(() => syncEngine.flush());
  expect(result.current).toMatchObject({ data: null, isPending: true });
  for (const { execute } of Object.values(reads)) expect(execute).not.toHaveBeenCalled();
});

test('no templates are an answer, once the server has given it', async () => {
  let answer = (_: []) => {};
  const { wrapper } = withContainer({
    getLocalPackageTemplatesUseCase: gives(null),
    syncPackageTemplatesUseCase: { execute: () => new Promise<[]>((resolve) => (answer = resolve)) },
    syncEngine,
  });
  const { result } = renderHook(() => usePackageTemplates('salon'), { wrapper });
  await waitFor(() => expect(result.current).toMatchObject({ data: null, isPending: true }));
  await waitFor(() => {
    answer([]);
    expect(result.current).toMatchObject({ data: [], isPending: false });
  });
});

test('a client’s bookings are read for whoever may see some', async () => {
  const syncClientBookingsUseCase = gives([agendaBooking('b', '10:00-11:00')]);
  const { wrapper } = withContainer({
    getLocalClientBookingsUseCase: gives([]),
    syncClientBookingsUseCase,
    getClientBookingsSyncedAtUseCase: gives(null),
    syncEngine,
  });
  const { result, rerender } = renderHook(
    ({ owner }: { owner: AgendaOwner | null }) => useClientBookings(owner, 'ana'),
    { wrapper, initialProps: { owner: null } },
  );
  await act(() => result.current.refetch());
  expect(syncClientBookingsUseCase.execute).not.toHaveBeenCalled();
  const owner: AgendaOwner = { companyId: 'salon', scope: 'own' };
  rerender({ owner });
  await waitFor(() => expect(result.current.data).toHaveLength(1));
  expect(syncClientBookingsUseCase.execute).toHaveBeenCalledWith(owner, 'ana');
});
