/*
 * Reads and changes the consumer's alerts over HTTP and keeps the list on the device through
 * Snapshots, in one fixed place. Answers to GET and PUT take the same path: readList checks them
 * against the schema, which also turns the server's fields into an AlertPreference. The scope that
 * the interface passes is ignored.
 */
import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { readList } from '#/core/sync/read-list';
import { rowSchema } from '#/core/sync/row-schema';
import { inRow } from '#/core/sync/snapshot-place';
import { Snapshots } from '#/core/sync/snapshots';

import {
  ALERT_CHANNELS,
  type AlertChannel,
  type AlertPreference,
  type AlertPreferenceChange,
  type AlertPreferencesRepository,
} from './types';

const PATH = '/api/clients/me/notification-preferences';
const LIST = inRow<AlertPreference[]>('alert-preferences:client', 'list');

const ClientPreferenceDtoSchema = z
  .object({
    typeId: z.string(),
    code: z.string(),
    name: z.string(),
    description: z.string(),
    category: z.string(),
    canDisable: z.boolean(),
    enabled: z.boolean(),
    channels: z.array(z.object({ channel: z.string(), toggleable: z.boolean(), enabled: z.boolean() })),
  })
  .transform(({ typeId, channels, ...preference }) => ({
    id: typeId,
    ...preference,
    channels: channels.flatMap(({ channel: name, toggleable, enabled }): AlertChannel[] => {
      // The schema takes any string as a channel, so a new one on the server doesn't fail the
      // parse: an unknown name gives an empty array, which flatMap drops.
      const channel = ALERT_CHANNELS.find((known) => known === name);
      return channel ? [{ channel, availability: toggleable ? 'toggleable' : 'always', enabled }] : [];
    }),
  }));

/**
 * The key is read from the row as the server sends it, where the field is still typeId and not id.
 */
const PREFERENCES = rowSchema(ClientPreferenceDtoSchema, ({ typeId }) => typeId);

/** The consumer's own alerts: there is one list on the device, whatever the scope. */
export class SnapshotClientAlertPreferencesRepository implements AlertPreferencesRepository {
  private readonly snapshots: Snapshots;

  constructor(
    private readonly http: Pick<HttpClient, 'get' | 'put'>,
    store: SqliteRowStore,
  ) {
    this.snapshots = new Snapshots(store);
  }

  getLocal(): Promise<AlertPreference[] | null> {
    return this.snapshots.read(LIST);
  }

  sync(): Promise<AlertPreference[]> {
    return this.snapshots.sync(LIST, async () => toPreferences(await this.http.get(PATH, { verify: true })));
  }

  save(_scope: string, { id, channel, enabled }: AlertPreferenceChange): Promise<AlertPreference[]> {
    // The flag goes either to the alert or to one channel: { typeId: 'a', enabled: false } without
    // a channel, { typeId: 'a', channels: [{ channel: 'email', enabled: true }] } with one.
    const entry = channel ? { channels: [{ channel, enabled }] } : { enabled };
    return this.snapshots.write(LIST, async () =>
      toPreferences(await this.http.put(PATH, { preferences: [{ typeId: id, ...entry }] })),
    );
  }
}

function toPreferences(answer: unknown): AlertPreference[] {
  return readList(LIST.collection, PREFERENCES, answer);
}
