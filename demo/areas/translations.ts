import { z } from 'zod';

import type { Area } from '../area';

const Body = z.object({
  lastSyncDate: z.iso.datetime({ offset: true }).nullable(),
  prefixes: z.array(z.string()),
});

export const addTranslations: Area = (api, world) => {
  api.post('/api/public-translations/sync', async ({ body }) => {
    const { lastSyncDate, prefixes } = Body.parse(body);
    const since = lastSyncDate ? Date.parse(lastSyncDate) : 0;
    const changed = [...world.texts].filter(
      ([id, text]) => Date.parse(text.changedAt) > since && prefixes.some((prefix) => id.startsWith(prefix)),
    );
    return {
      resources: changed.map(([id, { defaultValue, translations }]) => ({ id, defaultValue, translations })),
      deletedIds: [],
      serverTime: world.now(),
    };
  });
};
