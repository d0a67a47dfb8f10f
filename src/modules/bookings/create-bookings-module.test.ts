import { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import type { Language } from '#/core/texts/language';

import { createBookingsModule } from './create-bookings-module';

const post = jest.fn();
let language: Language = 'es';
const { syncVisitsUseCase, getLocalVisitsUseCase } = createBookingsModule({
  httpClient: { post } as unknown as HttpClient,
  rowStore: new SqliteRowStore(),
  appLanguage: () => language,
});

const visit = {
  bookingGroupId: 'v1',
  companySlug: 'lumen',
  companyName: 'Lumen',
  date: '2026-03-05',
  firstStartTime: '09:30:00',
  procedures: [{ serviceName: 'Corte', employeeName: 'Ana' }],
};
const answer = (changed: unknown[]) => ({ changed, removedIds: [], syncedAt: 't1' });

test('visits are stored as the app reads them, in its language; one with an unknown status does not stay as it was', async () => {
  post.mockResolvedValueOnce(answer([visit, { ...visit, bookingGroupId: 'v2', status: 4 }]));
  await syncVisitsUseCase.execute();
  expect(await getLocalVisitsUseCase.execute()).toMatchObject([
    { id: 'v1', startTime: '09:30', status: 'pending', companyId: '', confirmationOpensAt: null },
    { id: 'v2', status: 'noShow', procedures: [{ serviceId: '', completed: false }] },
  ]);

  post.mockResolvedValueOnce(
    answer([
      { ...visit, status: 5 },
      { ...visit, bookingGroupId: 'v2', status: 2 },
    ]),
  );
  await syncVisitsUseCase.execute();
  expect(post).toHaveBeenLastCalledWith(
    '/api/bookings/mine/sync',
    { knownIds: ['v1', 'v2'], since: 't1' },
    { reads: true },
  );
  expect(await getLocalVisitsUseCase.execute()).toMatchObject([{ id: 'v2', status: 'cancelled' }]);

  language = 'fr';
  expect(await getLocalVisitsUseCase.execute()).toHaveLength(1);
  post.mockResolvedValueOnce(answer([visit]));
  await syncVisitsUseCase.execute();
  expect(post.mock.lastCall?.[1]).toEqual({ knownIds: [], since: null });
  expect(await getLocalVisitsUseCase.execute()).toMatchObject([{ id: 'v1' }]);
});
