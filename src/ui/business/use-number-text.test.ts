import { act, renderHook } from '@testing-library/react-native';

import type { NumberFormat } from '#/ui/format/money';

import { useNumberText } from './use-number-text';

test('a typed number stays as it is typed, and is written anew when it changes', () => {
  const { result, rerender } = renderHook(
    ({ value, format }: { value: number | null; format: NumberFormat }) => useNumberText(value, format),
    { initialProps: { value: 1.5, format: 'dot_thousands' } },
  );
  const text = () => result.current[0];
  const type = (next: string, value: number | null) => {
    act(() => result.current[1](next));
    rerender({ value, format: 'comma_thousands' });
  };
  expect(text()).toBe('1,50');
  rerender({ value: 1.5, format: 'comma_thousands' });
  expect(text()).toBe('1.50');

  type('1.', 1);
  expect(text()).toBe('1.');
  type('', null);
  expect(text()).toBe('');
  rerender({ value: 12, format: 'comma_thousands' });
  expect(text()).toBe('12');
});
