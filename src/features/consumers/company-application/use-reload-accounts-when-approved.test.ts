import { act, renderHook } from '@testing-library/react-native';

import { PERSONAL_ACCOUNT, useAccountsStore } from '#/modules/accounts';
import type { CompanyApplication } from '#/modules/company-application';

import { useReloadAccountsWhenApproved } from './use-reload-accounts-when-approved';

test('the new company is asked for once, even if it doesn’t come', () => {
  const { setAll } = useAccountsStore.getState();
  const load = () => act(() => setAll({ companies: [], active: PERSONAL_ACCOUNT }));
  const isLoaded = () => useAccountsStore.getState().loaded;
  load();
  const { rerender } = renderHook(
    (status: CompanyApplication['status']) => useReloadAccountsWhenApproved({ status } as CompanyApplication),
    { initialProps: 'pending' },
  );
  expect(isLoaded()).toBe(true);
  rerender('approved');
  expect(isLoaded()).toBe(false);
  load();
  expect(isLoaded()).toBe(true);
});
