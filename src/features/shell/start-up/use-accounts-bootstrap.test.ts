import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { PERSONAL_ACCOUNT, useAccountsStore } from '#/modules/accounts';
import { withContainer } from '#/testing/with-container';

import { useAccountsBootstrap } from './use-accounts-bootstrap';

const container = {
  resolveInitialAccountUseCase: { execute: jest.fn() },
  loadAccountsUseCase: { execute: jest.fn() },
  forgetFormerCompaniesUseCase: { execute: async () => [] },
};
const { wrapper } = withContainer(container);

const accounts = () => useAccountsStore.getState();
const studio = { companyId: 'c1', name: 'Studio', slug: 'studio', profilePhotoBlobId: null };
const inStudio = {
  active: { kind: 'company', companyId: 'c1' },
  companySession: { companyId: 'c1', permissions: [], disabledModules: [] },
};
const listWithStudio = { companies: [studio], ...inStudio };

function answerOf(execute: jest.Mock) {
  const answer = { resolve: (_: unknown) => {}, reject: (_: Error) => {} };
  execute.mockReturnValue(new Promise((resolve, reject) => Object.assign(answer, { resolve, reject })));
  return answer;
}

/** The two answers, to be given in the order that a test needs. */
function startSignedIn() {
  const initial = answerOf(container.resolveInitialAccountUseCase.execute);
  const list = answerOf(container.loadAccountsUseCase.execute);
  const hook = renderHook(({ isSignedIn }: { isSignedIn: boolean }) => useAccountsBootstrap(isSignedIn), {
    initialProps: { isSignedIn: true },
    wrapper,
  });
  return { ...hook, initial, list };
}

beforeEach(() => {
  accounts().reset();
  jest.clearAllMocks();
});

test('what the device knows holds until the list comes, and also when the list fails first', async () => {
  const { initial, list } = startSignedIn();
  await act(async () => list.reject(new Error('offline')));
  expect(accounts()).toMatchObject({ loaded: false, resolved: false });

  await act(async () => initial.resolve(inStudio));
  expect(accounts()).toMatchObject({ loaded: true, companies: [], ...inStudio });
});

test('a failed list is asked for again on return, and leaves whoever is in the personal account there', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { initial, list } = startSignedIn();
  await act(async () => {
    initial.resolve(null);
    list.reject(new Error('offline'));
  });
  expect(accounts()).toMatchObject({ resolved: true, active: PERSONAL_ACCOUNT });

  container.loadAccountsUseCase.execute.mockResolvedValue(listWithStudio);
  const changeState = listen.mock.calls[0]![1];
  await act(async () => {
    changeState('background');
    changeState('active');
  });
  expect(accounts()).toMatchObject({ companies: [studio], active: PERSONAL_ACCOUNT });
});

test('an answer that comes after signing out changes nothing', async () => {
  const { rerender, initial, list } = startSignedIn();
  rerender({ isSignedIn: false });
  await act(async () => {
    initial.resolve(inStudio);
    list.resolve(listWithStudio);
  });
  expect(accounts()).toMatchObject({ loaded: false, resolved: false, active: PERSONAL_ACCOUNT });
});
