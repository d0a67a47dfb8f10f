import { act, renderHook, waitFor } from '@testing-library/react-native';

import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { AlertPreference, AlertPreferenceChange } from '#/modules/alert-preferences';
import { withContainer } from '#/testing/with-container';
import { useAlertQueue } from '#/ui/kit/show-alert';

import { useAlertPreferences, useChangeAlertPreference } from './use-alert-preferences';

const alertOf = (id: string, enabled: boolean): AlertPreference => ({
  id,
  code: id,
  name: id,
  description: '',
  category: 'bookings',
  canDisable: true,
  enabled,
  channels: [],
});

let held = [alertOf('a', true), alertOf('b', true)];
const save = jest.fn<Promise<AlertPreference[]>, [string, AlertPreferenceChange]>();
const { wrapper } = withContainer({
  getLocalClientAlertPreferencesUseCase: { execute: async () => null },
  syncClientAlertPreferencesUseCase: { execute: async () => held },
  changeClientAlertPreferenceUseCase: { execute: save },
});

test('of two switches on their way, only the one that fails goes back', async () => {
  const audience = { audience: 'client', scope: 'client' } as const;
  const { result } = renderHook(
    () => ({ list: useAlertPreferences(audience).data, change: useChangeAlertPreference(audience) }),
    { wrapper },
  );
  const enabled = () => result.current.list?.map((item) => item.enabled);
  await waitFor(() => expect(enabled()).toEqual([true, true]));

  let fail = () => {};
  save.mockReturnValueOnce(new Promise((_, reject) => (fail = () => reject(new Error('offline')))));
  save.mockResolvedValueOnce([alertOf('a', true), alertOf('b', false)]);
  act(() => {
    result.current.change({ id: 'a', enabled: false });
    result.current.change({ id: 'b', enabled: false });
  });
  await waitFor(() => expect(enabled()).toEqual([false, false]));
  expect(save).toHaveBeenCalledTimes(1);

  await act(async () => fail());
  await waitFor(() => expect(enabled()).toEqual([true, false]));
  expect(save).toHaveBeenCalledTimes(2);
  expect(useAlertQueue.getState()).toHaveLength(1);

  // Nobody knows what became of it, so the server is asked.
  save.mockRejectedValueOnce(new UnknownOutcomeError());
  held = [alertOf('a', false), alertOf('b', false)];
  act(() => result.current.change({ id: 'a', enabled: false }));
  await waitFor(() => expect(useAlertQueue.getState()).toHaveLength(2));
  await waitFor(() => expect(enabled()).toEqual([false, false]));
  expect(useAlertQueue.getState()[1]?.title).toBe('No sabemos si quedó hecho');
});
