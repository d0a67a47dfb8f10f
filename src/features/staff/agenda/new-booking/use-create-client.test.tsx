import { act, renderHook } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { countServerChange } from '#/core/server-changes';
import { withContainer } from '#/testing/with-container';
import { useAlertQueue } from '#/ui/kit/show-alert';

import { useCreateClient } from './use-create-client';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('after a lost answer, nobody of another name passes for the new client', async () => {
  const server = { isListed: true };
  const { wrapper } = withContainer({
    searchClientsUseCase: {
      execute: async (_companyId: string, name: string) => {
        if (!server.isListed) throw new HttpError(503, null, 'unavailable');
        return name === 'Pedro' ? [{ id: 'old', name, phone: null }] : [];
      },
    },
    createClientUseCase: {
      execute: async () => {
        countServerChange();
        server.isListed = false;
        throw new TypeError('Failed to fetch');
      },
    },
  });
  const { result } = renderHook(() => useCreateClient('salon'), { wrapper });
  const create = async (name: string) => {
    const outcome = jest.fn();
    await act(async () => {
      result.current.mutateAsync({ name, phone: '' }).then(outcome, (error: Error) => outcome(error.name));
      await jest.advanceTimersByTimeAsync(20_000);
    });
    return outcome.mock.calls;
  };
  expect(await create('Zoe')).toEqual([['UnknownOutcomeError']]);
  server.isListed = true;
  expect(await create('Pedro')).toEqual([]);
  expect(useAlertQueue.getState()).toHaveLength(1);
});
