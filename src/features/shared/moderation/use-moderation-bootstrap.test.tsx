import { act, renderHook, waitFor } from '@testing-library/react-native';

import { SqliteRowStore } from '#/core/database/row-store';
import { PendingActionsQueue } from '#/core/pending-actions/pending-actions-queue';
import { type MutedCompany, useModerationStore } from '#/modules/moderation';
import { withContainer } from '#/testing/with-container';

import { useToggleMuteCompany } from './muted-companies';
import { showStoredHidden, useModerationBootstrap } from './use-moderation-bootstrap';

const muted = (id: string) => ({ id }) as MutedCompany;
const hidden = () => Object.keys(useModerationStore.getState().mutedCompanyIds).sort();

test('a mute counts at once and after a restart, though the server hears of it later', async () => {
  let isOnline = false;
  let onServer = ['ambar', 'lumen'].map(muted);
  const mute = async () => {
    if (!isOnline) throw new TypeError('Network request failed');
  };
  const unused = jest.fn();
  const rowStore = new SqliteRowStore();
  const pendingActions = new PendingActionsQueue(rowStore, {
    mute,
    like: unused,
    save: unused,
    follow: unused,
  });
  const services = {
    pendingActions,
    getReportedPostIdsUseCase: { execute: async () => ['p1'] },
    getLocalMutedCompaniesUseCase: { execute: async () => onServer },
    syncMutedCompaniesUseCase: { execute: async () => onServer },
  };
  const { container, wrapper } = withContainer(services);
  const start = async () => {
    await act(() => showStoredHidden(container));
    return renderHook(
      () => {
        useModerationBootstrap(true);
        return useToggleMuteCompany();
      },
      { wrapper },
    );
  };
  const { result, unmount } = await start();
  await waitFor(() => expect(hidden()).toEqual(['ambar', 'lumen']));
  expect(useModerationStore.getState().reportedPostIds).toEqual({ p1: true });
  await act(async () => {
    await result.current.mutateAsync({ companyId: 'norte', muted: true });
    await result.current.mutateAsync({ companyId: 'lumen', muted: false });
  });
  expect(hidden()).toEqual(['ambar', 'norte']);
  unmount();
  useModerationStore.getState().reset();

  const { unmount: end } = await start();
  expect(hidden()).toEqual(['ambar', 'norte']);

  isOnline = true;
  onServer = ['norte'].map(muted);
  await act(() => pendingActions.flush());
  await waitFor(() => expect(hidden()).toEqual(['norte']));
  end();
});
