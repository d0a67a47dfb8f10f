import { act, render } from '@testing-library/react-native';

import { announce } from '#/platform/announce';

import { FailureText } from './failure-text';
import { Text } from './text';

jest.mock('#/platform/announce');

beforeEach(() => jest.useFakeTimers());

test('VoiceOver hears what went wrong, and what changes, but not what was there', () => {
  const day = (text: string) => <Text aria-live="polite">{text}</Text>;
  const { rerender } = render(day('Lunes'));
  act(() => jest.runAllTimers());
  rerender(day('Martes'));
  rerender(day('Miércoles'));
  act(() => jest.runAllTimers());
  render(<FailureText>No se pudo guardar</FailureText>);
  act(() => jest.runAllTimers());
  expect(jest.mocked(announce).mock.calls).toEqual([['Miércoles'], ['No se pudo guardar']]);
});
