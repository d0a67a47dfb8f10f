import { act, renderHook } from '@testing-library/react-native';

import { useNumberText } from './use-number-text';

test('a typed number stays as it is typed, and is written anew when it changes', () => {
  const { result, rerender } = renderHook((value: number | null) => useNumberText(value, 'comma_thousands'), {
    initialProps: 1.5,
  });
  const text = () => result.current[0];
  const type = (next: string, value: number | null) => {
    act(() => result.current[1](next));
    rerender(value);
  };
  expect(text()).toBe('1.50');

  type('1.', 1);
  expect(text()).toBe('1.');
  type('', null);
  expect(text()).toBe('');
  rerender(12);
  expect(text()).toBe('12');
});
