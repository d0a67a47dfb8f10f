import 'react-native-gesture-handler/jestSetup';

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler';

import { DraggableList } from './draggable-list';

const onReorder = jest.fn();
beforeEach(() => onReorder.mockClear());

const list = (ids: string, disabled = false) => (
  <DraggableList
    data={[...ids].map((id) => ({ id }))}
    rowHeight={10}
    disabled={disabled}
    onReorder={(reordered) => onReorder(reordered.join(''))}
    renderRow={(_item, _index, { handle }) => handle(null)}
    labels={{ moveUp: 'Up', moveDown: 'Down' }}
    rowAccessibilityLabel={({ id }) => id}
  />
);

/** Does to a row's handle what a finger does: the first move only claims it. */
function touch(row: number, step: 'onStart' | 'onUpdate' | 'onEnd', distance: number) {
  const detector = screen.UNSAFE_getAllByType(GestureDetector)[row]!;
  const { handlers } = detector.props.gesture as PanGesture;
  const at = (absoluteY: number) => ({ absoluteY }) as never;
  act(() => {
    if (step === 'onStart') handlers.onBegin?.(at(100));
    handlers[step]?.(at(100 + distance), true);
  });
}

test.each([
  [0, 16, ['bcad']],
  [0, 5, ['bacd']],
  [1, -5, []],
  [1, -6, ['bacd']],
  [3, 40, []],
  [2, -90, ['cabd']],
])('row %d dropped %d away gives the orders %j', (row, distance, orders) => {
  render(list('abcd'));
  touch(row, 'onStart', 4);
  // The last stretch of a quick move is told by its end alone.
  touch(row, 'onUpdate', distance / 2);
  touch(row, 'onEnd', distance);
  expect(onReorder.mock.calls.flat()).toEqual(orders);
});

test('what comes and goes during a drag is neither dropped nor put back', () => {
  render(list('abcd'));
  touch(0, 'onStart', 4);
  touch(0, 'onUpdate', 20);
  screen.rerender(list('acde'));
  touch(0, 'onEnd', 20);
  expect(onReorder.mock.calls).toEqual([['cdae']]);
});

test('a screen reader moves a row by one, as far as there are others', () => {
  render(list('abc'));
  const act = (id: string, actionName: string) =>
    fireEvent(screen.getByLabelText(id), 'accessibilityAction', { nativeEvent: { actionName } });
  act('a', 'moveUp');
  act('c', 'moveDown');
  act('a', 'moveDown');
  screen.rerender(list('abc', true));
  act('c', 'moveUp');
  expect(onReorder.mock.calls).toEqual([['bac']]);
});
