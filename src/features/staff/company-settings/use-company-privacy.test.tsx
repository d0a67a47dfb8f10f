/*
 * Checks how two privacy switches behave when they are turned right after each other and the first
 * one is refused. Both hooks run against fake use cases, so the test decides when each write ends
 * and can look at what shows in between.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { type CompanySession, useAccountsStore } from '#/modules/accounts';
import type { CompanyPrivacy, PrivacySwitches } from '#/modules/company-content';
import { withContainer } from '#/testing/with-container';

import { useCompanyPrivacy, useUpdateCompanyPrivacy } from './use-company-privacy';

const open: CompanyPrivacy = {
  address: 'Calle 45',
  isPrivate: false,
  showAddressInProfile: false,
  addressInPostsDefault: false,
};
const save = jest.fn<Promise<CompanyPrivacy>, [string, Partial<PrivacySwitches>]>();
const read = jest.fn(async () => open);
const { wrapper } = withContainer({
  getCompanyPrivacyUseCase: { execute: read },
  updateCompanyPrivacyUseCase: { execute: save },
});

test('of two switches on their way, only the one that fails goes back', async () => {
  // The query stays disabled without a company id, so an acting company has to be there before the
  // hooks are rendered.
  useAccountsStore.setState({
    active: { kind: 'company', companyId: 'salon' },
    companySession: { companyId: 'salon' } as CompanySession,
  });
  const { result } = renderHook(
    () => ({ privacy: useCompanyPrivacy().data, turn: useUpdateCompanyPrivacy().mutate }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.privacy).toEqual(open));

  // Set by the promise below, so that the first write stays open until the test refuses it.
  let fail = () => {};
  save.mockReturnValueOnce(
    new Promise((_, reject) => (fail = () => reject(new HttpError(403, null, 'refused')))),
  );
  // The second answer is a whole record with isPrivate still false, as the first write never took
  // effect.
  save.mockResolvedValueOnce({ ...open, showAddressInProfile: true });
  act(() => {
    result.current.turn({ isPrivate: true });
    result.current.turn({ showAddressInProfile: true });
  });
  await waitFor(() =>
    expect(result.current.privacy).toEqual({ ...open, isPrivate: true, showAddressInProfile: true }),
  );
  // Both switches show already, yet the second write waits for the first, since they share a
  // scope.
  expect(save).toHaveBeenCalledTimes(1);

  await act(async () => fail());
  await waitFor(() => expect(result.current.privacy).toEqual({ ...open, showAddressInProfile: true }));
  expect(save).toHaveBeenCalledTimes(2);
  // The final state comes from the second write's answer, not from reading again.
  expect(read).toHaveBeenCalledTimes(1);
});
