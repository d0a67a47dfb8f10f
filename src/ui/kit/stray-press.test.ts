import type { GestureResponderEvent } from 'react-native';

const [buy, pay] = [{ name: 'buy' }, { name: 'pay' }];

test.each([
  { name: 'the second half of a double tap', press: { on: pay }, expected: true },
  { name: 'a new label on the same button', press: { on: buy, label: 'Pay' }, expected: true },
  { name: 'the same button again', press: { on: buy }, expected: false },
  { name: 'another button beside it', press: { on: pay, x: 90 }, expected: false },
  { name: 'one that was there to be seen', press: { on: pay, after: 500 }, expected: false },
])('$name', ({ press: { on, label = 'Buy', x = 52, after = 200 }, expected }) => {
  jest.isolateModules(() => {
    const { isStrayPress } = jest.requireActual<typeof import('./stray-press')>('./stray-press');
    const pressOf = (currentTarget: object, pageX: number, timestamp: number) =>
      ({ currentTarget, nativeEvent: { pageX, pageY: 700, timestamp } }) as unknown as GestureResponderEvent;
    expect(isStrayPress(pressOf(buy, 50, 1000), 'Buy')).toBe(false);
    expect(isStrayPress(pressOf(on, x, 1000 + after), label)).toBe(expected);
  });
});
