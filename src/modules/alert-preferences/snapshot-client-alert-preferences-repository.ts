import { z } from 'zod';

import { requestStart, type SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';

import { AlertPreferencesSnapshot } from './alert-preferences-snapshot';
import {
  ALERT_CHANNELS,
  type AlertPreference,
  type AlertPreferenceChange,
  type AlertPreferencesRepository,
} from './types';

const PATH = '/api/clients/me/notification-preferences';
const COLLECTION = 'alert-preferences:client';

const ClientPreferencesDtoSchema = z.array(
  z.object({
    typeId: z.string(),
    code: z.string(),
    name: z.string(),
    description: z.string(),
    category: z.string(),
    canDisable: z.boolean(),
    enabled: z.boolean(),
    channels: z.array(z.object({ channel: z.string(), toggleable: z.boolean(), enabled: z.boolean() })),
  }),
);

/** The consumer's own alerts: there is one list on the device, whatever the scope. */
export class SnapshotClientAlertPreferencesRepository implements AlertPreferencesRepository {
  private readonly snapshot: AlertPreferencesSnapshot;

  constructor(
    private readonly http: Pick<HttpClient, 'get' | 'put'>,
    store: SqliteRowStore,
  ) {
    this.snapshot = new AlertPreferencesSnapshot(store);
  }

  getLocal(): Promise<AlertPreference[] | null> {
    return this.snapshot.read(COLLECTION);
  }

  async sync(): Promise<AlertPreference[]> {
    return this.keep(() => this.http.get(PATH, { verify: true }));
  }

  async save(_scope: string, { id, channel, enabled }: AlertPreferenceChange): Promise<AlertPreference[]> {
    const entry = channel ? { channels: [{ channel, enabled }] } : { enabled };
    return this.keep(() => this.http.put(PATH, { preferences: [{ typeId: id, ...entry }] }));
  }

  private async keep(request: () => Promise<unknown>): Promise<AlertPreference[]> {
    const start = requestStart();
    const list = toPreferences(await request());
    await this.snapshot.write(COLLECTION, list, start);
    return list;
  }
}

function toPreferences(answer: unknown): AlertPreference[] {
  return ClientPreferencesDtoSchema.parse(answer).map(({ typeId, channels, ...preference }) => ({
    id: typeId,
    ...preference,
    channels: channels.flatMap(({ channel: name, toggleable, enabled }) => {
      const channel = ALERT_CHANNELS.find((known) => known === name);
      return channel ? [{ channel, availability: toggleable ? 'toggleable' : 'always', enabled }] : [];
    }),
  }));
}
