import { act, renderHook, waitFor } from '@testing-library/react-native';

import { withContainer } from '#/testing/with-container';

import { useOnboardingState, useSaveOnboardingState } from './use-onboarding-state';

test('a window that was closed stays closed, also where the device keeps nothing', async () => {
  const { wrapper } = withContainer({
    getOnboardingStateUseCase: { execute: async () => ({ welcomeSeen: false, doneSeen: false }) },
    saveOnboardingStateUseCase: { execute: () => Promise.reject(new Error('The storage is full')) },
  });
  const { result } = renderHook(
    () => ({ state: useOnboardingState('nova').data, saving: useSaveOnboardingState('nova') }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.state).toBeDefined());
  act(() => result.current.saving.mutate({ welcomeSeen: true }));
  await waitFor(() => expect(result.current.saving.isError).toBe(true));
  expect(result.current.state).toEqual({ welcomeSeen: true, doneSeen: false });
});
