import { useQuery } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { withContainer } from '#/testing/with-container';

import { useIsReadRefused } from './use-is-read-refused';

test('a note tells of its own read, whatever fails on other screens before and after it', async () => {
  const { wrapper } = withContainer({});
  const errors = { behind: new TypeError('offline'), own: new HttpError(403, null, 'refused') };
  const failAt = (key: keyof typeof errors) =>
    renderHook(
      () => {
        const { isError, refetch } = useQuery({
          queryKey: [key],
          queryFn: () => Promise.reject(errors[key]),
          retry: false,
        });
        return { isRefused: useIsReadRefused(isError), isError, refetch };
      },
      { wrapper },
    ).result;

  const behind = failAt('behind');
  await waitFor(() => expect(behind.current.isError).toBe(true));
  const own = failAt('own');
  await waitFor(() => expect(own.current.isRefused).toBe(true));
  expect(behind.current.isRefused).toBe(false);
  await behind.current.refetch();
  expect([behind.current.isRefused, own.current.isRefused]).toEqual([false, true]);
});
