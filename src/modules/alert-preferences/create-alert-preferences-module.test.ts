/*
 * Runs the whole module against a loopback server, with one HttpClient for both audiences and one
 * SqliteRowStore beneath. The tests share the module and companyId, so their order matters: the
 * first expects that no client list is stored yet. Each sets server.answer before it calls a use
 * case, and then looks at the list returned, the list stored or the last body sent.
 */
import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { clearUserData } from '#/core/query/clear-user-data';
import { loopbackServer } from '#/testing/loopback-server';

import { createAlertPreferencesModule } from './create-alert-preferences-module';

const server = loopbackServer();
let alerts: ReturnType<typeof createAlertPreferencesModule>;
let companyId = 'norte';

beforeAll(() => {
  // The token has only its middle part, the claims in base64. They are built anew on each call, so
  // a test that sets companyId changes the company of the next token.
  const getValidAccessToken = async () => `.${btoa(JSON.stringify({ companyId }))}.`;
  const http = new HttpClient(server.url, { getValidAccessToken });
  alerts = createAlertPreferencesModule({
    httpClient: http,
    staffHttpClient: http,
    rowStore: new SqliteRowStore(),
    appLanguage: () => 'en',
  });
});

const sentBody = () => JSON.parse(server.requests.at(-1)?.body ?? '');

test('a consumer has the channels that the app knows, and sends the one thing that changed', async () => {
  const texts = { code: 'reminder', name: 'Reminder', description: 'The day before', category: 'bookings' };
  const state = { canDisable: true, enabled: true };
  const channels = [
    { channel: 'push', toggleable: false, enabled: true },
    { channel: 'fax', toggleable: true, enabled: true },
    { channel: 'email', toggleable: true, enabled: false },
  ];
  // 'fax' isn't in ALERT_CHANNELS and drops out of the list; push can't be toggled and so becomes
  // 'always'.
  server.answer = () => ({ body: [{ typeId: 'a', ...texts, ...state, channels }] });
  expect(await alerts.getLocalClientAlertPreferencesUseCase.execute('client')).toBeNull();

  const list = await alerts.syncClientAlertPreferencesUseCase.execute('client');
  expect(list).toEqual([
    {
      id: 'a',
      ...texts,
      ...state,
      channels: [
        { channel: 'push', availability: 'always', enabled: true },
        { channel: 'email', availability: 'toggleable', enabled: false },
      ],
    },
  ]);
  expect(await alerts.getLocalClientAlertPreferencesUseCase.execute('client')).toEqual(list);

  const change = alerts.changeClientAlertPreferenceUseCase;
  await change.execute('client', { id: 'a', enabled: false });
  // Only the switch that changed goes out: no channels here, and no flag for the whole alert in
  // the next body.
  expect(sentBody()).toEqual({ preferences: [{ typeId: 'a', enabled: false }] });
  await change.execute('client', { id: 'a', channel: 'email', enabled: true });
  expect(sentBody()).toEqual({
    preferences: [{ typeId: 'a', channels: [{ channel: 'email', enabled: true }] }],
  });
});

const staffAlerts = (channels: Record<string, number[]>) =>
  Object.entries(channels).map(([alertTypeId, activeChannels]) => ({
    alertTypeId,
    code: alertTypeId,
    name: '',
    description: '',
    module: 'staff_alerts',
    activeChannels,
  }));

test("a staff member's change is laid over what the server holds by then", async () => {
  const { syncStaffAlertPreferencesUseCase, changeStaffAlertPreferenceUseCase } = alerts;
  server.answer = () => ({ body: staffAlerts({ a: [2], b: [2] }) });
  await syncStaffAlertPreferencesUseCase.execute('norte');

  // The server has moved on since the sync. Taking email (2) from [1, 2, 4] leaves [1, 4]; the
  // stored copy would have given [] for a and [2] for b.
  server.answer = () => ({ body: staffAlerts({ a: [1, 2, 4], b: [] }) });
  await changeStaffAlertPreferenceUseCase.execute('norte', { id: 'a', channel: 'email', enabled: false });
  expect(sentBody()).toEqual({
    subscriptions: [
      { alertTypeId: 'a', channels: [1, 4] },
      { alertTypeId: 'b', channels: [] },
    ],
  });
  expect(server.requests.every(({ url }) => url.endsWith('?language=en'))).toBe(true);

  // Phone notices can't be switched yet.
  await changeStaffAlertPreferenceUseCase.execute('norte', { id: 'a', channel: 'push', enabled: false });
  // push is 'unavailable', so applyChange leaves it alone and the three codes go back as they
  // came.
  expect(sentBody().subscriptions[0].channels).toEqual([1, 2, 4]);

  const { length } = server.requests;
  // The token now names 'sur' while the change is for 'norte'. The call must fail before a request
  // leaves, which the unchanged count shows.
  companyId = 'sur';
  const late = changeStaffAlertPreferenceUseCase.execute('norte', {
    id: 'a',
    channel: 'email',
    enabled: true,
  });
  await expect(late).rejects.toThrow('otra empresa');
  expect(server.requests).toHaveLength(length);
});

test('an empty list is kept as one, but not for the next user', async () => {
  companyId = 'sur';
  const { getLocalStaffAlertPreferencesUseCase, syncStaffAlertPreferencesUseCase } = alerts;
  server.answer = () => ({ body: [] });
  await syncStaffAlertPreferencesUseCase.execute('sur');
  expect(await getLocalStaffAlertPreferencesUseCase.execute('sur')).toEqual([]);

  // The user's data is cleared while the answer is under way, so the late list must be refused and
  // not stored.
  server.answer = async () => {
    await clearUserData();
    return { body: [] };
  };
  await expect(syncStaffAlertPreferencesUseCase.execute('sur')).rejects.toThrow('otra persona');
  expect(await getLocalStaffAlertPreferencesUseCase.execute('sur')).toBeNull();
});
