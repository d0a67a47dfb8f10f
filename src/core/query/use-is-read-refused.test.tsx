import { useQuery } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { withContainer } from '#/testing/with-container';

import { useIsReadRefused } from './use-is-read-refused';

test('a note tells of its own read, whatever fails on other screens, and while it is tried again', async () => {
  const { wrapper } = withContainer({});
  const noteOf = (key: string, error: Error) => {
    const drawn: boolean[] = [];
    const { result } = renderHook(
      () => {
        const { errorUpdateCount, refetch } = useQuery({
          queryKey: [key],
          queryFn: async () => {
            await new Promise((resolve) => setTimeout(resolve, 10));
            throw error;
          },
          retry: false,
        });
        const isRefused = useIsReadRefused(errorUpdateCount > 0);
        if (errorUpdateCount > 0) drawn.push(isRefused);
        return { errorUpdateCount, refetch };
      },
      { wrapper },
    );
    const hasFailed = async (count: number) => {
      await waitFor(() => expect(result.current.errorUpdateCount).toBe(count));
    };
    return { drawn, hasFailed, retry: () => result.current.refetch() };
  };

  const behind = noteOf('behind', new TypeError('offline'));
  await behind.hasFailed(1);
  const own = noteOf('own', new HttpError(403, null, 'refused'));
  await own.hasFailed(1);
  void behind.retry();
  await behind.hasFailed(2);
  void own.retry();
  await own.hasFailed(2);
  expect([new Set(behind.drawn), new Set(own.drawn)]).toEqual([new Set([false]), new Set([true])]);
});
