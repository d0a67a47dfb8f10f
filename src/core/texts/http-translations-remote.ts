import { z } from 'zod';

import type { HttpClient } from '#/core/http/http-client';

import type { Dictionary } from './dictionary';

/** The server also keeps the texts of other programs. */
const APP_KEY_PREFIX = 'quorvane.';

const answerSchema = z.object({
  resources: z.array(
    z.object({ id: z.string(), defaultValue: z.string(), translations: z.record(z.string(), z.string()) }),
  ),
  deletedIds: z.array(z.string()),
  serverTime: z.string(),
});

export interface TranslationDelta {
  changed: Dictionary;
  removedIds: string[];
  syncedAt: string;
}

export class HttpTranslationsRemote {
  constructor(private readonly http: Pick<HttpClient, 'post'>) {}

  /** What changed since the server instant; everything when there is none. */
  async sync(lastSyncDate: string | null): Promise<TranslationDelta> {
    const answer = await this.http.post(
      '/api/public-translations/sync',
      { ids: [], lastSyncDate, language: null, companyId: null, prefixes: [APP_KEY_PREFIX] },
      { authenticated: false, reads: true },
    );
    const { resources, deletedIds, serverTime } = answerSchema.parse(answer);
    return { changed: toEntries(resources), removedIds: deletedIds, syncedAt: serverTime };
  }
}

export function toEntries(resources: z.infer<typeof answerSchema>['resources']): Dictionary {
  return Object.fromEntries(
    resources.map(({ id, defaultValue, translations }) => [id, { defaultValue, translations }]),
  );
}
