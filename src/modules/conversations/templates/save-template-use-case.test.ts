import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { loopbackServer } from '#/testing/loopback-server';

import { DeltaTemplatesRepository } from './delta-templates-repository';
import { SaveTemplateUseCase } from './save-template-use-case';
import { EMPTY_TEMPLATE_DRAFT } from './template-rules';

const server = loopbackServer();
const token = `.${btoa(JSON.stringify({ companyId: 'salon' }))}.`;

test('a text that a template lacked brings the name that was typed with it', async () => {
  const nothing = { changed: [], removedIds: [], syncedAt: 't', nextCursor: null };
  server.answer = ({ method, body }) => ({
    body:
      method === 'GET'
        ? nothing
        : { ...JSON.parse(body), id: 'corte-en', ...(method === 'POST' && { name: 'Corte' }) },
  });
  const http = new HttpClient(server.url, { getValidAccessToken: async () => token });
  const saving = new SaveTemplateUseCase(new DeltaTemplatesRepository(http, new SqliteRowStore()));
  const save = (name: string) =>
    saving.execute({
      companyId: 'salon',
      cellId: null,
      templateId: 'corte',
      language: 'en',
      shown: EMPTY_TEMPLATE_DRAFT,
      draft: { ...EMPTY_TEMPLATE_DRAFT, name, body: 'Hello' },
      allowedTokens: null,
    });
  expect(await save('Haircut')).toMatchObject({ id: 'corte-en', name: 'Haircut' });
  await save('Corte');
  const writes = server.requests.filter(({ method }) => method !== 'GET');
  expect(writes.map(({ method, url }) => `${method} ${url}`)).toEqual([
    'POST /api/message-templates/corte/translations',
    'PUT /api/message-templates/corte-en',
    'POST /api/message-templates/corte/translations',
  ]);
});
