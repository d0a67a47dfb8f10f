import { renderHook, waitFor } from '@testing-library/react-native';

import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { SyncEngine } from '#/core/sync/sync-engine';
import { useAccountsStore } from '#/modules/accounts';
import { createCompanyModulesModule } from '#/modules/company-modules';
import { loopbackServer } from '#/testing/loopback-server';
import { withContainer } from '#/testing/with-container';

import { useCompanyModulesSync } from './use-company-modules-sync';

const server = loopbackServer();
const syncEngine = new SyncEngine();

const switchedOff = () => useAccountsStore.getState().companySession?.disabledModules;
const part = (hash: string | null, changes: object) => ({
  body: { parts: { modules: { hash, changed: true, ...changes } } },
});

test('the acting session follows the modules that the company switches off', async () => {
  const token = `.${btoa(JSON.stringify({ companyId: 'norte' }))}.`;
  const staffHttpClient = new HttpClient(server.url, { getValidAccessToken: async () => token });
  const modules = createCompanyModulesModule({ staffHttpClient, rowStore: new SqliteRowStore() });
  const { wrapper } = withContainer({ ...modules, syncEngine });
  const session = {
    companyId: 'norte',
    permissions: [],
    employeeId: null,
    fullService: true,
    squadEmployeeIds: [],
    timeZone: null,
    disabledModules: ['promotions'],
  };
  useAccountsStore.getState().setActive({ kind: 'company', companyId: 'norte' }, session);

  const data = [
    { code: 'posts', enabled: false },
    { code: 'flows', enabled: false },
    { code: 'squads', enabled: true },
  ];
  const notify = () =>
    syncEngine.notify({ collection: 'companyModules', modifiedAt: '2026-03-01T09:00:00Z' });
  // Who may not read the list keeps what the token says.
  server.answer = () => part(null, { forbidden: true });
  renderHook(() => useCompanyModulesSync('norte'), { wrapper });
  // The first use opens the database.
  await waitFor(() => expect(server.requests).toHaveLength(1), { timeout: 4000 });
  await expect(modules.syncCompanyModulesUseCase.execute('norte')).rejects.toMatchObject({ status: 403 });
  expect(switchedOff()).toEqual(['promotions']);

  server.answer = () => part('1', { data });
  notify();
  await syncEngine.flush();
  await waitFor(() => expect(switchedOff()).toEqual(['flows', 'posts']));

  // Another company's list is not asked for in this one's name.
  await expect(modules.syncCompanyModulesUseCase.execute('sur')).rejects.toThrow('otra empresa');

  // A list that can't be read takes nobody's modules away, and the next sync asks for it again.
  server.answer = () => part('2', { data: [{ code: 'posts' }] });
  expect(await modules.syncCompanyModulesUseCase.execute('norte')).toEqual(data);

  server.answer = () => part('3', { data: [] });
  notify();
  await syncEngine.flush();
  await waitFor(() => expect(switchedOff()).toEqual([]));
  expect(server.requests.slice(-3).map(({ body }) => JSON.parse(body).knownHashes)).toEqual([
    {},
    { modules: '1' },
    { modules: '1' },
  ]);
});
