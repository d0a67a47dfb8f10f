import Ionicons from '@expo/vector-icons/Ionicons';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import type { PhoneCountry } from '#/ui/format/phone';

import { PhoneInput } from './phone-input';
import { Text } from './text';

beforeAll(() => Ionicons.loadFont());

function Form({ initial = '' }: { initial?: string }) {
  const [value, setValue] = useState(initial);
  return (
    <>
      <PhoneInput value={value} onChange={setValue} testID="phone" />
      <Text testID="stored">{value}</Text>
    </>
  );
}

const type = (text: string) => fireEvent.changeText(screen.getByTestId('phone'), text);
const pick = (country: RegExp) => {
  fireEvent.press(screen.getByTestId('phone-country'));
  fireEvent.press(screen.getByRole('radio', { name: country }));
};
const shown = () => screen.getByTestId('phone').props.value;
const stored = () => screen.getByTestId('stored').props.children;

test('typing, changing the country and pasting a whole number', () => {
  render(<Form />);
  type('300 111 2233');
  expect([shown(), stored()]).toEqual(['3001112233', '573001112233']);

  pick(/España/);
  expect([shown(), stored()]).toEqual(['3001112233', '343001112233']);
  expect(screen.queryByRole('radio')).toBeNull();

  type('+57 300 111 2233');
  expect([shown(), stored()]).toEqual(['3001112233', '573001112233']);
  expect(screen.getByText(/\+57/)).toBeTruthy();
});

test('typing a whole number, key by key', () => {
  render(<Form />);
  for (const key of '+34612345678') type(shown() + key);
  expect([shown(), stored()]).toEqual(['612345678', '34612345678']);
});

test('the number of another country keeps its calling code, and one typed over it gets its own', () => {
  render(<Form />);
  for (const key of '+33612345678') type(shown() + key);
  expect([shown(), stored()]).toEqual(['+33612345678', '33612345678']);
  screen.unmount();
  render(<Form initial="33612345678" />);
  type(shown().slice(0, -1));
  type(shown() + '9');
  expect([shown(), stored()]).toEqual(['+33612345679', '33612345679']);
  type('3001112233');
  expect([shown(), stored()]).toEqual(['3001112233', '573001112233']);
});

test('the country of a stored number stays while the number is shortened and emptied', () => {
  render(<Form initial="34612345678" />);
  type('61');
  expect([shown(), stored()]).toEqual(['61', '3461']);
  type('');
  expect(stored()).toBe('');
  type('699');
  expect(stored()).toBe('34699');
});

test('a stored number that arrives later brings its country', () => {
  const onChange = jest.fn();
  render(<PhoneInput value="" onChange={onChange} testID="phone" />);
  screen.rerender(<PhoneInput value="34612345678" onChange={onChange} testID="phone" />);
  expect(shown()).toBe('612345678');
  type('612345679');
  expect(onChange).toHaveBeenLastCalledWith('34612345679', expect.anything());
});

test.each([
  ['612345', /España/, '612345678'],
  ['+34612', undefined, '+34612345678'],
])('%s is finished after the field was built anew', (begun, country, whole) => {
  const kept: { value: string; country?: PhoneCountry | null } = { value: '' };
  const draw = () => (
    <PhoneInput
      value={kept.value}
      onChange={(value, country) => Object.assign(kept, { value, country })}
      initialCountry={kept.country}
      testID="phone"
    />
  );
  render(draw());
  if (country) pick(country);
  type(begun);
  screen.unmount();
  render(draw());
  expect(shown()).toBe(begun);
  type(whole);
  expect(kept.value).toBe('34612345678');
});
