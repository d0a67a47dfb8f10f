import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useSessionStore } from '#/core/sessions/session-store';
import type { Visit } from '#/modules/bookings';
import type { InboxNotification } from '#/modules/notifications';
import { useConfirmVisit } from '#/queries/visits/use-visit-actions';
import { useVisits } from '#/queries/visits/use-visits';
import { useTakeWaitlistOffer } from '#/queries/visits/use-waitlist';
import { withContainer } from '#/testing/with-container';

import { useNotifications } from './use-notifications';

const visit = { id: 'visit', status: 'pending', date: '9999-01-01', startTime: '10:00' } as Visit;
const inbox = [
  { id: '2', createdAt: '2', actionState: 'pending', bookingGroupId: 'visit' },
  { id: '1', createdAt: '1', actionState: 'pending', waitlistEntryId: 'entry' },
] as Partial<InboxNotification>[] as InboxNotification[];
let connect = () => {};
const network = new Promise<void>((resolve) => (connect = resolve));
const { wrapper } = withContainer({
  getLocalVisitsUseCase: { execute: async () => [visit] },
  syncVisitsUseCase: { execute: () => network.then(() => []) },
  getLocalNotificationsUseCase: { execute: async () => inbox },
  syncNotificationsUseCase: { execute: () => network.then(() => []) },
  confirmVisitUseCase: { execute: async () => {} },
  takeWaitlistOfferUseCase: { execute: async () => 'confirmed' },
});

test('what was answered is asked no more, while the syncs that will say so still run', async () => {
  useSessionStore.getState().setSession(true, 'Ana');
  const { result } = renderHook(
    () => ({
      states: [
        ...useVisits().upcoming.map(({ status }) => status),
        ...useNotifications().notifications.map(({ actionState }) => actionState),
      ],
      confirm: useConfirmVisit(),
      take: useTakeWaitlistOffer(),
    }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.states).toEqual(['pending', 'pending', 'pending']));

  const answers = [result.current.confirm.mutateAsync('visit'), result.current.take.mutateAsync('entry')];
  await waitFor(() => expect(result.current.states).toEqual(['confirmed', 'confirmed', 'confirmed']));
  connect();
  await act(() => Promise.all(answers));
});
