import { act, renderHook } from '@testing-library/react-native';

import { type AgendaAccess, NO_CALENDAR_LISTS, type WeeklyClosure } from '#/modules/agenda';
import { withContainer } from '#/testing/with-container';

import { useSaveRow } from './use-row-writes';

test('what others have changed meanwhile stays', async () => {
  const shown: WeeklyClosure = {
    id: 'sunday',
    dayOfWeek: 0,
    employeeId: null,
    startTime: '10:00',
    endTime: '12:00',
  };
  let stored: WeeklyClosure = { ...shown, employeeId: 'ana' };
  const syncCalendarListsUseCase = {
    execute: () => Promise.resolve({ ...NO_CALENDAR_LISTS, weeklyClosures: [stored] }),
  };
  const useCase = {
    execute: jest.fn((_company: string, id: string | null, fields: Omit<WeeklyClosure, 'id'>) => {
      stored = { ...fields, id: id! };
      return Promise.resolve();
    }),
  };
  const access = { owner: { companyId: 'salon' }, context: {} } as AgendaAccess;
  const { result } = renderHook(() => useSaveRow(access, 'weeklyClosures', shown, useCase), {
    wrapper: withContainer({ syncCalendarListsUseCase }).wrapper,
  });
  await act(() => result.current.mutateAsync(() => ({ endTime: '13:00' })));
  expect(stored).toEqual({ ...shown, employeeId: 'ana', endTime: '13:00' });
});
