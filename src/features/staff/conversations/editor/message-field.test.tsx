import 'react-native-gesture-handler/jestSetup';

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { ClientsScreen } from '#/ui/business/clients-screen';
import { lightPalette } from '#/ui/theme/palette';

import { MessageField } from './message-field';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const variables = [
  { token: 'name', label: 'Nombre', sample: 'Ana' },
  { token: 'phone', label: 'Teléfono', sample: '300' },
];

function field(props: Partial<ComponentProps<typeof MessageField>>) {
  return (
    <MessageField
      label="Mensaje"
      value=""
      onChange={() => {}}
      kind="body"
      variables={variables}
      testID="body"
      {...props}
    />
  );
}

const bars = () => screen.queryAllByTestId(/-bar$|^keyboard-toolbar$/).map(({ props }) => props.testID);

test('the bar stands above the keyboard while there is one, else in the field', () => {
  const listeners = new Map<string, () => void>();
  jest.spyOn(Keyboard, 'addListener').mockImplementation(((name: string, listener: () => void) => {
    const before = listeners.get(name);
    listeners.set(name, () => (before?.(), listener()));
    return { remove: () => {} };
  }) as never);
  render(
    <ClientsScreen title="Mensaje" root>
      {field({})}
      {field({ kind: 'header', testID: 'header' })}
      {field({ editable: false, testID: 'fixed' })}
    </ClientsScreen>,
  );
  expect(bars()).toEqual(['body-bar', 'header-bar']);
  fireEvent(screen.getByTestId('body'), 'focus');
  expect(bars()).toEqual(['body-bar', 'header-bar']);
  act(() => listeners.get('keyboardDidShow')!());
  expect(bars()).toEqual(['header-bar', 'keyboard-toolbar']);

  // The next field has the bar before the last one has lost the focus.
  fireEvent(screen.getByTestId('header'), 'focus');
  fireEvent(screen.getByTestId('body'), 'blur');
  expect(bars()).toEqual(['body-bar', 'keyboard-toolbar']);
  expect(screen.queryByTestId('keyboard-toolbar-bold')).toBeNull();
  fireEvent(screen.getByTestId('header'), 'blur');
  expect(bars()).toEqual(['body-bar', 'header-bar']);
});

test('what the bar does, it does where people write, or at the end of a text that they did not touch', async () => {
  const onChange = jest.fn();
  const select = (start: number, end: number) =>
    fireEvent(screen.getByTestId('body'), 'selectionChange', { nativeEvent: { selection: { start, end } } });
  const { rerender } = render(field({ onChange }));
  select(0, 0);
  rerender(field({ onChange, value: 'Hola ' }));
  fireEvent.press(screen.getByTestId('body-bar-variable'));
  fireEvent.changeText(screen.getByTestId('body-variables-search'), ' TELEF');
  expect(screen.queryByTestId('body-variables-name')).toBeNull();
  await act(async () => fireEvent.press(screen.getByTestId('body-variables-phone')));
  expect(onChange).toHaveBeenLastCalledWith('Hola {{phone}}');

  rerender(field({ onChange, value: 'Hola {{phone}}' }));
  select(0, 4);
  fireEvent.press(screen.getByTestId('body-bar-bold'));
  expect(onChange).toHaveBeenLastCalledWith('*Hola* {{phone}}');
  expect(screen.getByTestId('body').props.selection).toEqual({ start: 1, end: 5 });
  select(3, 3);
  expect(screen.getByTestId('body').props.selection).toBeUndefined();
});

test('a variable is refused once it is known which there are', () => {
  const { rerender } = render(field({ value: 'Hola {{apodo}}', variables: null }));
  expect(screen.queryByTestId('body-unknown')).toBeNull();
  for (const known of [variables, []]) {
    rerender(field({ value: 'Hola {{apodo}}', variables: known }));
    screen.getByTestId('body-unknown');
  }
});

test.each([
  ['body', 3600, 'textMuted'],
  ['body', 3601, 'warningText'],
  ['body', 4001, 'danger'],
  ['header', 54, 'textMuted'],
  ['header', 55, 'warningText'],
  ['footer', 61, 'danger'],
] as const)('a %s of %d characters is counted in %s', (kind, length, color) => {
  render(field({ kind, value: 'x'.repeat(length) }));
  expect(StyleSheet.flatten(screen.getByTestId('body-counter').props.style).color).toBe(lightPalette[color]);
  expect(screen.queryAllByRole('alert')).toHaveLength(color === 'danger' ? 1 : 0);
});
