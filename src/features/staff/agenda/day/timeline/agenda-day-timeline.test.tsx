import 'react-native-gesture-handler/jestSetup';

import { render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useAnimatedStyle } from 'react-native-reanimated';

import { buildDayTimeline, NO_CALENDAR_LISTS } from '#/modules/agenda';
import { agendaBooking } from '#/testing/agenda-booking';

import { AgendaDayTimeline } from './agenda-day-timeline';
import { BlockLines } from './block-lines';

jest.mock('./block-lines', () => ({ BlockLines: jest.fn(() => null) }));
jest.mock('react-native-reanimated', () => {
  const actual = jest.requireActual<typeof import('react-native-reanimated')>('react-native-reanimated');
  return { __esModule: true, ...actual, useAnimatedStyle: jest.fn(actual.useAnimatedStyle) };
});

const artist = { id: 'ana', name: 'Ana', color: '#123456', photoBlobId: null, initials: 'A', isActive: true };
const serviceName = () => 'Corte';
const ignore = () => {};

function day(clientName: string) {
  const bookings = [first, agendaBooking('2', '11:00-12:00', { clientName })];
  const timeline = buildDayTimeline({
    date: first.date,
    bookings,
    context: { ...NO_CALENDAR_LISTS, dayOffs: [] },
    visible: null,
    ownEmployeeId: null,
    knownArtists: [artist],
  });
  return (
    <GestureHandlerRootView>
      <AgendaDayTimeline
        date={first.date}
        timeline={timeline}
        columns={[artist]}
        ownEmployeeId={null}
        serviceName={serviceName}
        isToday={false}
        nowMinutes={0}
        isPending={false}
        onSwipeDay={ignore}
        onOpenBooking={ignore}
      />
    </GestureHandlerRootView>
  );
}
const first = agendaBooking('1', '10:00-11:00');

// Without a phone, nothing scrolls.
jest.spyOn(console, 'warn').mockReturnValue();

test('of a day in which one booking has changed, that one is drawn again', () => {
  const { rerender } = render(day('Luis'));
  expect(BlockLines).toHaveBeenCalledTimes(2);
  rerender(day('Luisa'));
  expect(BlockLines).toHaveBeenCalledTimes(3);
  expect(screen.getByRole('button', { name: '11:00 – 12:00, Luisa, Corte, Agendada' })).toBeTruthy();
});

/** Phones copy what a worklet uses to the UI thread, and close the app at anything else, such as a gesture. */
function canBeCopied(value: unknown): boolean {
  if (typeof value !== 'object' || value === null || '_isReanimatedSharedValue' in value) return true;
  const isPlain = Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
  return isPlain && Object.values(value).every(canBeCopied);
}

test('what moves with the fingers uses nothing that phones refuse to copy', () => {
  render(day('Luis'));
  const worklets = jest.mocked(useAnimatedStyle).mock.calls.map(([worklet]) => worklet);
  const used = worklets.flatMap((worklet) =>
    Object.entries((worklet as unknown as { __closure: object }).__closure),
  );
  expect(used.length).toBeGreaterThan(2);
  expect(used.filter(([, value]) => !canBeCopied(value)).map(([name]) => name)).toEqual([]);
});
