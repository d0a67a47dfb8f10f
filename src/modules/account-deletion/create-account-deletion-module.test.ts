/*
 * Runs the whole deletion module, from use case to HTTP client, against a loopback server. It
 * checks that incomplete requests never leave the device, that each refusal turns into its own
 * error, and that unknown proof methods are dropped from the preview.
 */
import { HttpClient } from '#/core/http/http-client';
import { loopbackServer } from '#/testing/loopback-server';

import { createAccountDeletionModule } from './create-account-deletion-module';
import type { DeletionRequest } from './http-account-deletion-repository';

/**
 * Leaves out the three instants, which the schema then fills with null.
 */
const status = { pending: true, notifyClients: false, companyNames: [] };
const request: DeletionRequest = {
  confirmation: 'eliminar ',
  notifyClients: false,
  reauth: { method: 'email-code', code: '123456' },
};

const server = loopbackServer();
let deletion: ReturnType<typeof createAccountDeletionModule>;

beforeAll(() => {
  const httpClient = new HttpClient(server.url, { getValidAccessToken: async () => 'token' });
  deletion = createAccountDeletionModule({ httpClient });
});

test('a request is sent only when it is complete', async () => {
  server.answer = () => ({ body: status });
  const send = (changes: Partial<DeletionRequest>) =>
    deletion.requestAccountDeletionUseCase.execute({ ...request, ...changes });

  // A full stop is not trimmed away, so the word differs.
  await expect(send({ confirmation: 'ELIMINAR.' })).rejects.toThrow('ConfirmationMismatch');
  // Six characters as typed, but only five once trimmed.
  await expect(send({ reauth: { method: 'email-code', code: '12345 ' } })).rejects.toThrow('InvalidReauth');
  await expect(send({ reauth: { method: 'google', idToken: '' } })).rejects.toThrow('InvalidReauth');
  // All three were refused before anything was sent.
  expect(server.requests).toEqual([]);

  expect(await send({})).toEqual({
    ...status,
    requestedAt: null,
    earliestExecutionAt: null,
    nextRunAt: null,
  });
  // The word goes out trimmed, yet in the case in which it was typed.
  expect(JSON.parse(server.requests[0]?.body ?? '')).toEqual({ ...request, confirmation: 'eliminar' });
});

// A 429 wins over its code: TOKEN_INVALID means a bad proof with 400, but too many requests with
// 429. A code that is not known leaves the HttpError as it was.
test.each([
  [400, 'TOKEN_INVALID', { name: 'InvalidReauthError' }],
  [400, 'CONFIRMATION_MISMATCH', { name: 'ConfirmationMismatchError' }],
  [409, 'REAUTH_UNAVAILABLE', { name: 'ReauthUnavailableError' }],
  [409, 'ACCOUNT_DELETION_RUNNING', { name: 'DeletionRunningError' }],
  [429, 'TOKEN_INVALID', { name: 'TooManyRequestsError', retryAfterSeconds: 60 }],
  [409, 'OTHER', { name: 'HttpError', status: 409 }],
])('the refusal %d %s has its own error', async (statusCode, code, error) => {
  server.answer = () => ({ status: statusCode, body: { error: { code } } });
  await expect(deletion.requestAccountDeletionUseCase.execute(request)).rejects.toMatchObject(error);
  // Taking the deletion back maps refusals in the same way as asking for it.
  await expect(deletion.cancelAccountDeletionUseCase.execute()).rejects.toMatchObject(error);
});

test('the preview offers only the proofs that the app can give', async () => {
  server.answer = () => ({
    body: {
      alreadyPending: false,
      reauthMethods: ['google', 'passkey', 'email-code'],
      companies: [],
      ownFutureBookings: 0,
      askToNotifyClients: false,
    },
  });
  const preview = await deletion.getAccountDeletionPreviewUseCase.execute();
  // 'passkey' is gone, and the server's order is kept.
  expect(preview.reauthMethods).toEqual(['google', 'email-code']);
});
