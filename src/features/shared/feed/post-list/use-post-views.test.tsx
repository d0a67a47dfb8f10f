import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { useSessionStore } from '#/core/sessions/session-store';
import { feedPost } from '#/testing/feed-post';
import { withContainer } from '#/testing/with-container';

import { usePostViews } from './use-post-views';

const seen = jest.fn(async (_postId: string) => {});
const flush = jest.fn(async () => {});

beforeEach(() => {
  jest.useFakeTimers();
  useSessionStore.getState().setSession(true, 'Ana');
});
afterEach(() => jest.useRealTimers());

test('a post counts as seen once it has stayed in view, to whoever is signed in then', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { wrapper } = withContainer({ recordPostViewsUseCase: { seen, flush } });
  const { result, unmount } = renderHook(() => usePostViews(), { wrapper });
  const show = (postId: string, isViewable: boolean) => {
    const token = { item: feedPost(postId), key: postId, index: 0, containerId: 0, isViewable };
    const info = { viewableItems: [], changed: [token], start: 0, end: 0, startBuffered: 0, endBuffered: 0 };
    result.current[0]?.onViewableItemsChanged?.(info);
  };

  show('passing', true);
  jest.advanceTimersByTime(900);
  show('passing', false);
  show('read', true);
  jest.advanceTimersByTime(1000);
  expect(seen.mock.calls).toEqual([['read']]);

  useSessionStore.getState().setSession(false, null);
  show('signed out', true);
  jest.advanceTimersByTime(1000);
  useSessionStore.getState().setSession(true, 'Ana');
  show('left', true);
  const onChange = listen.mock.calls[0]?.[1] as (state: AppStateStatus) => void;
  act(() => onChange('background'));
  expect(flush).toHaveBeenCalledTimes(1);
  unmount();
  jest.advanceTimersByTime(1000);
  expect(seen).toHaveBeenCalledTimes(1);
});
