import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { parseMoneyInput } from '#/ui/format/money';

import { MoneyInput } from './money-input';

function Field() {
  const [text, setText] = useState('');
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
