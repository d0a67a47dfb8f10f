import { AppState, type AppStateStatus } from 'react-native';

import { useI18nStore } from './i18n-store';
import { TranslationsSyncScheduler } from './translations-sync-scheduler';

const MINUTE = 60_000;

test('syncs at start, then on returns to the foreground 15 minutes after the last success', async () => {
  let now = 0;
  const sync = jest.fn();
  const scheduler = new TranslationsSyncScheduler({ sync }, undefined, () => now);
  const stopListening = jest.fn();
  const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: stopListening });
  const shipped = useI18nStore.getState().dictionary;

  sync.mockRejectedValueOnce(new Error('no network'));
  const stop = scheduler.start();
  const becomes = listen.mock.calls[0]![1] as (state: AppStateStatus) => void;
  await scheduler.syncIfDue();
  expect(sync).toHaveBeenCalledTimes(1);

  sync.mockResolvedValueOnce({ dictionary: {}, syncedAt: 't1', changed: false });
  becomes('background');
  expect(sync).toHaveBeenCalledTimes(1);
  becomes('active');
  becomes('active');
  await scheduler.syncIfDue();
  expect(sync).toHaveBeenCalledTimes(2);
  expect(useI18nStore.getState()).toMatchObject({ syncedAt: 't1' });
  expect(useI18nStore.getState().dictionary).toBe(shipped);

  now = 15 * MINUTE - 1;
  await scheduler.syncIfDue();
  expect(sync).toHaveBeenCalledTimes(2);

  now = 15 * MINUTE;
  const dictionary = { key: { defaultValue: 'new', translations: {} } };
  sync.mockResolvedValueOnce({ dictionary, syncedAt: 't2', changed: true });
  becomes('active');
  await scheduler.syncIfDue();
  expect(sync).toHaveBeenLastCalledWith(expect.objectContaining({ dictionary: shipped, syncedAt: 't1' }));
  expect(useI18nStore.getState()).toMatchObject({ dictionary, syncedAt: 't2' });

  stop();
  expect(stopListening).toHaveBeenCalled();
});
