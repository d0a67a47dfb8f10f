import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';
import { loopbackServer } from '#/testing/loopback-server';

import { createModerationModule } from './create-moderation-module';

const storage = new AsyncStorageLocalStorage();
const mark = () => storage.getItem('moderation.terms-agreed-at-sign-in');

const server = loopbackServer();
let terms: ReturnType<typeof createModerationModule>;

beforeAll(() => {
  const httpClient = new HttpClient(server.url, { getValidAccessToken: async () => 'token' });
  terms = createModerationModule({ httpClient, rowStore: new SqliteRowStore() });
});

function serverHasAcceptance(termsAccepted: boolean, statusOfNewOnes = 200) {
  server.answer = ({ method }) =>
    method === 'GET' ? { body: { termsAccepted, termsVersion: '2026-01' } } : { status: statusOfNewOnes };
}

const acceptances = () => server.requests.filter(({ method }) => method === 'POST').map(({ body }) => body);
const acceptance = '{"version":"2026-01"}';

test.each([
  { accepted: true, agreed: true, decision: 'accepted', posted: [] },
  { accepted: false, agreed: true, decision: 'accepted', posted: [acceptance] },
  { accepted: false, agreed: false, decision: 'ask', posted: [] },
])(
  'accepted $accepted, agreed at sign-in $agreed: $decision',
  async ({ accepted, agreed, decision, posted }) => {
    serverHasAcceptance(accepted);
    await (agreed ? terms.markTermsAgreedUseCase : terms.clearTermsAgreementUseCase).execute();
    expect(await terms.resolveTermsUseCase.execute()).toBe(decision);
    expect(acceptances()).toEqual(posted);
    expect(await mark()).toBeNull();
  },
);

test.each([
  { accepted: true, posted: [] },
  { accepted: false, posted: [acceptance] },
])('accepting, when the server has it: $accepted', async ({ accepted, posted }) => {
  serverHasAcceptance(accepted);
  await terms.markTermsAgreedUseCase.execute();
  await terms.acceptTermsUseCase.execute();
  expect(acceptances()).toEqual(posted);
  expect(await mark()).toBeNull();
});

test('what was agreed is kept until the server has it', async () => {
  serverHasAcceptance(false, 500);
  await terms.markTermsAgreedUseCase.execute();
  await expect(terms.resolveTermsUseCase.execute()).rejects.toThrow('500');
  await expect(terms.acceptTermsUseCase.execute()).rejects.toThrow('500');
  expect(await mark()).toBe('1');
});
