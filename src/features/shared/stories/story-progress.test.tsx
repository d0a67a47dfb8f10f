import { act, render } from '@testing-library/react-native';

import { StoryProgress } from './story-progress';

test('a picture plays for eight seconds, pauses aside, and the next one for as long', () => {
  jest.useFakeTimers();
  const onEnd = jest.fn();
  const bars = (index: number, isPaused = false) => (
    <StoryProgress index={index} count={2} isPaused={isPaused} onEnd={onEnd} />
  );
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const { rerender, unmount } = render(bars(0));
  pass(2000);
  rerender(bars(0, true));
  pass(20_000);
  rerender(bars(0));
  pass(5999);
  expect(onEnd).not.toHaveBeenCalled();
  pass(1);
  expect(onEnd).toHaveBeenCalledTimes(1);

  rerender(bars(1));
  pass(7999);
  expect(onEnd).toHaveBeenCalledTimes(1);
  unmount();
  pass(1);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
