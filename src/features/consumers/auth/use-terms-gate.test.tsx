import { focusManager } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { withContainer } from '#/testing/with-container';

import { useTermsGate } from './use-terms-gate';

test('a broken-off read is asked again, a failed one only after the next sign-in', async () => {
  const execute = jest.fn<Promise<'accepted' | 'ask'>, []>();
  const { client, wrapper } = withContainer({ resolveTermsUseCase: { execute } });
  execute.mockRejectedValueOnce(new DOMException('The request was aborted.', 'AbortError'));
  execute.mockResolvedValue('ask');
  const gate = renderHook(({ isSignedIn }: { isSignedIn: boolean }) => useTermsGate(isSignedIn), {
    wrapper,
    initialProps: { isSignedIn: true },
  });
  const signOut = () => {
    client.clear();
    gate.rerender({ isSignedIn: false });
  };
  await waitFor(() => expect(gate.result.current.mustAccept).toBe(true));
  expect(execute).toHaveBeenCalledTimes(2);

  signOut();
  expect(gate.result.current.mustAccept).toBe(false);
  execute.mockRejectedValue(new Error('offline'));
  gate.rerender({ isSignedIn: true });
  await waitFor(() => expect(client.isFetching()).toBe(0));
  act(() => {
    focusManager.setFocused(false);
    focusManager.setFocused(true);
  });
  expect(execute).toHaveBeenCalledTimes(3);
  expect(gate.result.current.mustAccept).toBe(false);

  signOut();
  execute.mockResolvedValue('ask');
  gate.rerender({ isSignedIn: true });
  await waitFor(() => expect(gate.result.current.mustAccept).toBe(true));
});
