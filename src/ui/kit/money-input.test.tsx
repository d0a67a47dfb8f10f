import { fireEvent, render, screen } from '@testing-library/react-native';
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
