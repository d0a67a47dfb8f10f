/*
 * Runs the auth module against a loopback server with a SecureStoreSessionRepository, so a test
 * can see both what was sent and what the session holds afterwards. The former session is applied
 * again before each test and serves as the measure: a refused or incomplete answer must leave it
 * as it was, and a good one must replace its tokens.
 */
import { HttpClient } from '#/core/http/http-client';
import { SecureStoreSessionRepository } from '#/core/sessions/session-repository';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';
import { loopbackServer } from '#/testing/loopback-server';

import { createAuthModule } from './create-auth-module';

/**
 * The exp claim lies far in the future, so the access token doesn't run out during the tests.
 */
const tokens = { accessToken: `x.${btoa(JSON.stringify({ exp: 4102444800 }))}.x`, refreshToken: 'refresh' };
const former = { ...tokens, refreshToken: 'former', clientName: 'Ana' };
const server = loopbackServer();
const onSessionRejected = jest.fn();
let sessionRepository: SecureStoreSessionRepository;
let auth: ReturnType<typeof createAuthModule>;

beforeAll(() => {
  sessionRepository = new SecureStoreSessionRepository(new AsyncStorageLocalStorage(), server.url);
  const httpClient = new HttpClient(server.url, sessionRepository, undefined, onSessionRejected);
  auth = createAuthModule({ httpClient, sessionRepository });
});
beforeEach(() => sessionRepository.applyLoginResult(former));

/**
 * Each row has a label, the call and the exact body it must send. The e-mail code '12345 ' is
 * expected with its space, while the merge code further down is trimmed.
 */
const signIns: [string, () => Promise<unknown>, object][] = [
  [
    'an e-mail code',
    () => auth.verifyEmailCodeUseCase.execute('a@b.co', '12345 '),
    { email: 'a@b.co', code: '12345 ' },
  ],
  ['Google', () => auth.loginWithGoogleUseCase.execute('id'), { idToken: 'id' }],
  [
    'Apple',
    () => auth.loginWithAppleUseCase.execute('id', null, 'code'),
    { identityToken: 'id', fullName: null, authorizationCode: 'code' },
  ],
];

test.each(signIns)('signing in with %s takes a whole answer, or none of it', async (_, signIn, body) => {
  // Without a refreshToken the schema throws in the repository, before there is a result to apply,
  // so neither the new token nor the name 'Uno' reaches the session.
  server.answer = () => ({ body: { accessToken: 'new', clientName: 'Uno' } });
  await expect(signIn()).rejects.toThrow('refreshToken');
  expect(sessionRepository.getCurrentSession()).toMatchObject(former);

  server.answer = () => ({ body: { ...tokens, clientName: 'Uno' } });
  await signIn();
  expect(sessionRepository.getCurrentSession()).toMatchObject({ ...tokens, clientName: 'Uno' });
  expect(JSON.parse(server.requests.at(-1)?.body ?? '')).toEqual(body);
});

test('a merge may answer without a name', async () => {
  server.answer = () => ({ body: tokens });
  expect(await auth.mergeAccountUseCase.execute('57300', ' 123456 ')).toBe(true);
  // The answer had no name, so the tokens are new but 'Ana' stays from the former session.
  expect(sessionRepository.getCurrentSession()).toMatchObject({ ...tokens, clientName: 'Ana' });
  expect(JSON.parse(server.requests[0]!.body)).toEqual({ phone: '57300', code: '123456' });
});

test('a wrong code is no rejected session', async () => {
  const profile = { name: 'Ana', email: null, phone: null };
  // A refused merge code leads to a look at the profile. Its phone is null and not '57300', so the
  // merge counts as not done.
  server.answer = ({ method }) => (method === 'GET' ? { body: profile } : { status: 401 });
  expect(await auth.verifyEmailCodeUseCase.execute('a@b.co', '123456')).toBe(false);
  expect(await auth.mergeAccountUseCase.execute('57300', '123456')).toBe(false);
  expect(sessionRepository.getCurrentSession()).toMatchObject(former);
  expect(onSessionRejected).not.toHaveBeenCalled();
});

// The first answer names no wait, so the default of 60 seconds applies; the second brings its own
// 30.
test.each([
  [{}, 60],
  [{ error: { retryAfterSeconds: 30 } }, 30],
])('too many codes: %j means a wait of %d seconds', async (body, retryAfterSeconds) => {
  server.answer = () => ({ status: 429, body });
  const error = { name: 'TooManyRequestsError', retryAfterSeconds };
  await expect(auth.requestEmailCodeUseCase.execute('a@b.co')).rejects.toMatchObject(error);
  await expect(auth.verifyEmailCodeUseCase.execute('a@b.co', '123456')).rejects.toMatchObject(error);
});

test('the session takes the name that the server kept; a taken phone is named', async () => {
  server.answer = () => ({ body: { name: 'Uno', phone: null } });
  // The name is typed as ' uno ', but the session must end up with the 'Uno' of the answer.
  await auth.completeProfileUseCase.execute(' uno ', '57300');
  expect(sessionRepository.getCurrentSession()?.clientName).toBe('Uno');

  server.answer = () => ({ status: 409, body: { code: 'PHONE_TAKEN' } });
  await expect(auth.completeProfileUseCase.execute('Dos', '57300')).rejects.toMatchObject({
    name: 'PhoneTakenError',
    phone: '57300',
  });
  // The failed save throws before completeLogin is reached, so 'Dos' never gets into the session.
  expect(sessionRepository.getCurrentSession()?.clientName).toBe('Uno');
});
