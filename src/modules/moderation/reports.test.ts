import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { loopbackServer } from '#/testing/loopback-server';

import type { ContentReport } from './content-report';
import { createModerationModule } from './create-moderation-module';
import type { ModerationTarget } from './moderation-target';

const server = loopbackServer();
const rowStore = new SqliteRowStore();
let moderation: ReturnType<typeof createModerationModule>;

beforeAll(() => {
  const httpClient = new HttpClient(server.url, { getValidAccessToken: async () => 'token' });
  moderation = createModerationModule({ httpClient, rowStore });
});
beforeEach(() => rowStore.clear('reported-posts:v1'));

const company = { companyId: 'lumen', companyName: 'Lumen' };
const story: ModerationTarget = { kind: 'post', postId: 's1', isStory: true, ...company };

test.each<{ report: ContentReport; sent: object; hidden: string[] }>([
  {
    report: { target: story, reason: 'misleading', details: ' No es suyo ' },
    sent: { postId: 's1', companyId: null, reason: 2, details: 'No es suyo' },
    hidden: ['s1'],
  },
  {
    report: { target: { kind: 'company', ...company }, reason: 'spam', details: '  ' },
    sent: { postId: null, companyId: 'lumen', reason: 0, details: null },
    hidden: [],
  },
])('a report of a $report.target.kind', async ({ report, sent, hidden }) => {
  server.answer = () => ({ status: 204 });
  await moderation.reportContentUseCase.execute(report);
  expect(server.requests.map(({ body }) => JSON.parse(body))).toEqual([sent]);
  expect(await moderation.getReportedPostIdsUseCase.execute()).toEqual(hidden);
});

test('what the server refuses is not hidden', async () => {
  server.answer = () => ({ status: 400 });
  const report: ContentReport = { target: story, reason: 'other', details: null };
  await expect(moderation.reportContentUseCase.execute(report)).rejects.toThrow('400');
  expect(await moderation.getReportedPostIdsUseCase.execute()).toEqual([]);
});
