import { act, renderHook } from '@testing-library/react-native';

import { useI18nStore } from './i18n-store';
import { t } from './t';
import { useT } from './use-t';

test('all components share one function, replaced when the language or the texts change', () => {
  const one = renderHook(useT);
  const other = renderHook(useT);
  const spanish = one.result.current;
  expect(spanish('quorvane.common.retry')).toBe('Intentar de nuevo');

  act(() => useI18nStore.setState({ syncedAt: 'later' }));
  one.rerender(undefined);
  expect(one.result.current).toBe(spanish);
  expect(other.result.current).toBe(spanish);

  act(() => useI18nStore.getState().setLanguage('fr'));
  expect(one.result.current('quorvane.common.retry')).toBe('Réessayer');
  expect(other.result.current).toBe(one.result.current);
  expect(t('quorvane.common.retry')).toBe('Réessayer');

  const changed = { 'quorvane.common.retry': { defaultValue: 'Otra vez', translations: {} } };
  act(() => useI18nStore.getState().setDictionary(changed, 'now'));
  expect(one.result.current('quorvane.common.retry')).toBe('Otra vez');
});
