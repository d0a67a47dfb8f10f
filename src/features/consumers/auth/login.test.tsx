import Ionicons from '@expo/vector-icons/Ionicons';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';

import { createContainer } from '#/container/create-container';
import { localDatabase } from '#/core/database/local-database';
import { useSessionStore } from '#/core/sessions/session-store';
import { getAppleCredential } from '#/platform/apple-sign-in';
import { engineOf } from '#/platform/database.node';
import { askGoogleIdToken } from '#/platform/google-sign-in';
import { loopbackServer } from '#/testing/loopback-server';
import { withContainer } from '#/testing/with-container';

import { Login } from './login';
import { VerifyCode } from './verify-code';

jest.mock('#/core/config', () => ({ ...jest.requireActual('#/core/config'), GOOGLE_WEB_CLIENT_ID: 'web' }));
jest.mock('#/platform/google-sign-in', () => ({ hasGoogleSignIn: true, askGoogleIdToken: jest.fn() }));
jest.mock('#/platform/apple-sign-in', () => {
  const { Pressable } = jest.requireActual('react-native');
  return {
    isAppleSignInAvailable: async () => true,
    getAppleCredential: jest.fn(),
    AppleSignInButton: Pressable,
  };
});

const server = loopbackServer();
const credential = { identityToken: 'apple-token', fullName: 'Ana Torres', authorizationCode: null };
const tokens = { accessToken: 'access', refreshToken: 'refresh', clientName: 'Ana' };

beforeAll(() => Promise.all([Ionicons.loadFont(), localDatabase()]));
beforeEach(() => {
  server.answer = () => ({ body: tokens });
  useSessionStore.getState().setSession(false, null);
});

async function openLogin() {
  const container = createContainer(server.url);
  renderRouter(
    { login: Login, 'verify-code': VerifyCode },
    { initialUrl: '/login', wrapper: withContainer(container).wrapper },
  );
  fireEvent.press(screen.getByTestId('terms-checkbox'));
  await screen.findByTestId('login-apple-button');
  return container;
}

const ways = [
  {
    name: 'google',
    choose: jest.mocked(askGoogleIdToken) as jest.Mock,
    answer: 'google-token',
    sent: { idToken: 'google-token' },
    failure: 'No pudimos iniciar sesión con Google. Intenta de nuevo.',
  },
  {
    name: 'apple',
    choose: jest.mocked(getAppleCredential) as jest.Mock,
    answer: credential,
    sent: credential,
    failure: 'No pudimos iniciar sesión con Apple. Intenta de nuevo.',
  },
];

test.each(ways)('$name: failed, cancelled and done', async ({ name, choose, answer, sent, failure }) => {
  const { sessionRepository } = await openLogin();
  const press = () => fireEvent.press(screen.getByTestId(`login-${name}-button`));

  choose.mockResolvedValue(answer);
  server.answer = () => ({ status: 500 });
  press();
  await screen.findByText(failure);
  expect(sessionRepository.getCurrentSession()).toBeNull();

  choose.mockResolvedValue(null);
  press();
  await waitFor(() => expect(screen.queryByText(failure)).toBeNull());
  expect(server.requests).toHaveLength(1);

  choose.mockResolvedValue(answer);
  server.answer = () => ({ body: tokens });
  press();
  await waitFor(() =>
    expect(useSessionStore.getState()).toMatchObject({ hasSession: true, clientName: 'Ana' }),
  );
  expect(server.requests[1]?.url).toBe(`/api/auth/${name}`);
  expect(JSON.parse(server.requests[1]?.body ?? '')).toEqual(sent);
});

test('a double tap sends one code, to the address as it is kept', async () => {
  await openLogin();
  fireEvent.changeText(screen.getByTestId('login-email-input'), ' One@Example.com ');
  const submit = screen.getByTestId('login-submit-button');
  fireEvent.press(submit);
  fireEvent.press(submit);
  await screen.findByText('Te mandamos un código de 6 dígitos a one@example.com.');
  expect(server.requests.map(({ body }) => JSON.parse(body))).toEqual([{ email: 'one@example.com' }]);
});

test('nobody signs in over the data of the person before', async () => {
  const { staffSessionRepository, activeAccountStorage } = await openLogin();
  await staffSessionRepository.applyTokens('of-the-person-before', 'refresh');
  const chooseCompany = jest.spyOn(activeAccountStorage, 'saveCompanyId');
  engineOf('quorvane.db').exec(`
    INSERT INTO rows VALUES ('visits', '1', '1');
    CREATE TRIGGER full BEFORE DELETE ON rows BEGIN SELECT RAISE(FAIL, 'disk full'); END;
  `);
  const close = jest.spyOn(engineOf('quorvane.db'), 'close').mockImplementation(() => {
    throw new Error('file in use');
  });
  jest.mocked(askGoogleIdToken).mockResolvedValue('google-token');
  fireEvent.press(screen.getByTestId('login-google-button'));
  await screen.findByText(ways[0]!.failure);
  expect(server.requests).toEqual([]);

  close.mockRestore();
  fireEvent.press(screen.getByTestId('login-google-button'));
  await waitFor(() => expect(useSessionStore.getState().hasSession).toBe(true));
  expect(engineOf('quorvane.db').all('SELECT * FROM rows')).toEqual([]);
  expect(staffSessionRepository.getCurrentSession()).toBeNull();
  expect(chooseCompany).toHaveBeenLastCalledWith(null);
});
