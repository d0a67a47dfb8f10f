import { z } from 'zod';

import catalogue from '../../src/core/texts/catalogue.json';
import type { Area } from '../area';

declare module '../world' {
  interface World {
    texts: Map<string, Text & { changedAt: string }>;
    changeText(id: string, text: Text): void;
  }
}

interface Text {
  defaultValue: string;
  translations: Record<string, string>;
}

const Body = z.object({
  lastSyncDate: z.iso.datetime({ offset: true }).nullable(),
  prefixes: z.array(z.string()),
});

export const addTranslations: Area = (api, world) => {
  world.texts = new Map(
    Object.entries<Text>(catalogue.resources).map(([id, text]) => [
      id,
      { ...text, changedAt: catalogue.syncedAt },
    ]),
  );
  world.changeText = (id, text) => world.texts.set(id, { ...text, changedAt: world.now() });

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
