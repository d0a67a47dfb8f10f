import { useMutation } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { withContainer } from '#/testing/with-container';
import { useAlertQueue } from '#/ui/kit/show-alert';

import { useSheetWrites } from './use-sheet-writes';

test('an open sheet shows itself why it couldn’t save; of one that was closed, an alert tells it', async () => {
  let fail = (_error: Error) => {};
  const write = jest.fn(() => new Promise<void>((_, reject) => (fail = reject)));
  const useSheet = () =>
    useSheetWrites({
      saving: useMutation({ mutationFn: write }),
      deletion: useMutation({ mutationFn: write }),
      errorKey: () => 'quorvane.team.forbidden',
      onDone: () => {},
    });
  const { result, unmount } = renderHook(useSheet, withContainer({}));
  act(() => result.current.save());
  await waitFor(() => expect(write).toHaveBeenCalledTimes(1));
  await act(async () => fail(new Error('refused')));
  await waitFor(() => expect(result.current.error).toEqual(new Error('refused')));
  expect(useAlertQueue.getState()).toEqual([]);

  act(() => result.current.remove('color'));
  await waitFor(() => expect(write).toHaveBeenCalledTimes(2));
  unmount();
  await act(async () => fail(new Error('refused')));
  expect(useAlertQueue.getState()).toMatchObject([{ title: 'No tienes permiso para hacer esto.' }]);
});
