import { renderHook } from '@testing-library/react-native';

import { SyncEngine } from '#/core/sync/sync-engine';
import { withContainer } from '#/testing/with-container';

import { useSyncTarget } from './use-sync-target';

const syncEngine = new SyncEngine();
const { wrapper } = withContainer({ syncEngine });

test('one registration calls the latest functions, until the screen is disabled or gone', async () => {
  const register = jest.spyOn(syncEngine, 'register');
  const synced: string[] = [];
  const { rerender, unmount } = renderHook(
    ({ draw, enabled }: { draw: string; enabled: boolean }) =>
      useSyncTarget('bookings', null, async () => synced.push(draw), enabled),
    { initialProps: { draw: 'disabled', enabled: false }, wrapper },
  );
  const notify = async () => {
    syncEngine.notify({ collection: 'bookings', modifiedAt: '2026-03-01T09:00:00Z' });
    await syncEngine.flush();
  };
  await notify();
  rerender({ draw: 'first', enabled: true });
  await notify();
  rerender({ draw: 'second', enabled: true });
  await notify();
  expect(register).toHaveBeenCalledTimes(1);

  rerender({ draw: 'disabled again', enabled: false });
  await notify();
  rerender({ draw: 'enabled again', enabled: true });
  unmount();
  await notify();
  expect(synced).toEqual(['first', 'second']);
});
