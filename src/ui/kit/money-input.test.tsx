import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { parseMoneyInput } from '#/ui/format/money';

import { MoneyInput } from './money-input';

function Field({ initial = '' }) {
  const [text, setText] = useState(initial);
  return <MoneyInput value={text} onChangeText={setText} format="dot_thousands" testID="amount" />;
}

test.each([
  ['12.50', 12.5],
  ['30.000', 30_000],
  ['1.250.000', 1_250_000],
  ['1.250,5', 1250.5],
  ['12,505', 12.5],
  ['12.50.', 12.5],
])('%s, typed key by key, is %d', (keys, amount) => {
  render(<Field />);
  const shown = () => screen.getByTestId('amount').props.value as string;
  for (const key of keys) fireEvent.changeText(screen.getByTestId('amount'), shown() + key);
  expect(parseMoneyInput(shown())).toBe(amount);
});

test.each([
  ['', '12.50', '12,50'],
  ['80.000', '12.50', '12,50'],
  ['', 'US$ 1,250.50', '1.250,50'],
  ['', '1,250,000', '1.250.000'],
  // The mark typed between digits.
  ['125.050', '125.0.50', '1.250,50'],
  ['12.345', '12..345', '12.345'],
  // Typed again before the field shows the own mark.
  ['12,', '12.5', '12,5'],
  // Deleted.
  ['1.234', '1.23', '123'],
  ['12.345', '1.345', '1.345'],
  // An amount that was proposed.
  ['1.234,50', '1.234,505', '1.234,50'],
  ['1.234,50', '1.234,50.', '1.234,50'],
])('"%s" changed to "%s" shows "%s"', (initial, changed, shown) => {
  render(<Field initial={initial} />);
  fireEvent.changeText(screen.getByTestId('amount'), changed);
  expect(screen.getByTestId('amount')).toHaveProp('value', shown);
});

// On a phone, the next key may come before the field shows what was made of the last one.
test.each([
  ['1.500', ['1.5000', '1.50000'], '150.000'],
  ['1.234.567', ['1.234.56', '1.234.5'], '12.345'],
  ['1.234.567', ['1.234.56', '91.234.56'], '9.123.456'],
])('"%s", typed on as %j, shows "%s"', (initial, texts, shown) => {
  render(<Field initial={initial} />);
  for (const text of texts) fireEvent.changeText(screen.getByTestId('amount'), text);
  expect(screen.getByTestId('amount')).toHaveProp('value', shown);
});

test('on a slow phone, the next key may come late', async () => {
  render(<Field initial="1.500" />);
  fireEvent.changeText(screen.getByTestId('amount'), '1.5000');
  const drawn = performance.now() + 600;
  while (performance.now() < drawn);
  await new Promise((resolve) => setTimeout(resolve));
  fireEvent.changeText(screen.getByTestId('amount'), '1.50000');
  expect(screen.getByTestId('amount')).toHaveProp('value', '150.000');
});

test.each([
  ['500', '52|00', 3],
  // Backspace over a group mark goes on to the digit before it.
  ['1.234', '1|234', 1],
])(
  'a phone that shows "%s" changed to "%s" is given the cursor with the text, once',
  async (initial, typed, cursor) => {
    render(<Field initial={initial} />);
    const end = typed.indexOf('|');
    const nativeEvent = { text: typed.replace('|', ''), selection: { start: end, end } };
    fireEvent(screen.getByTestId('amount'), 'change', { nativeEvent });
    expect(screen.getByTestId('amount').props.selection).toEqual({ start: cursor, end: cursor });
    await act(async () => {});
    expect(screen.getByTestId('amount').props.selection).toBeUndefined();
  },
);

test('the first key may change what others have just replaced', () => {
  const onChangeText = jest.fn();
  const field = (value: string) => (
    <MoneyInput value={value} onChangeText={onChangeText} format="dot_thousands" testID="amount" />
  );
  render(field('80.000'));
  screen.rerender(field('90.000'));
  fireEvent.changeText(screen.getByTestId('amount'), '80.0005');
  expect(onChangeText).toHaveBeenCalledWith('800.005');
});

test('what is pasted over an amount is read anew, whatever was typed before', () => {
  jest.useFakeTimers();
  render(<Field initial="1.500" />);
  fireEvent.changeText(screen.getByTestId('amount'), '1.50');
  jest.runAllTimers();
  fireEvent.changeText(screen.getByTestId('amount'), '12.50');
  expect(screen.getByTestId('amount')).toHaveProp('value', '12,50');
  jest.useRealTimers();
});
