import { act, renderHook } from '@testing-library/react-native';

import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import {
  useAddClient,
  useSetClientBlock,
  useUpdateClient,
} from '#/features/staff/clients/data/use-client-writes';
import { useAssignPackage, useRemovePackage } from '#/features/staff/clients/data/use-package-writes';
import {
  useDeletePackageTemplate,
  useSavePackageTemplateTranslation,
} from '#/features/staff/package-templates/use-package-template-writes';
import { createClientsModule } from '#/modules/clients';
import { withContainer } from '#/testing/with-container';

import { createDemoServer, type DemoServer } from './server';

const NORTE = 'estudio-norte';

let server: DemoServer;
let clients: ReturnType<typeof createClientsModule>;

beforeAll(async () => {
  server = await createDemoServer();
  const address = await server.listen();
  const { accessToken } = server.sessions.start('staff', { sub: 'luis', companyId: NORTE });
  const client = new HttpClient(address, { getValidAccessToken: async () => accessToken });
  clients = createClientsModule({
    staffHttpClient: client,
    ledgerHttpClient: client,
    rowStore: new SqliteRowStore(),
  });
});
afterAll(() => server.close());

function useWrites() {
  return {
    update: useUpdateClient(NORTE).mutateAsync,
    add: useAddClient(NORTE).mutateAsync,
    block: useSetClientBlock(NORTE).mutateAsync,
    assign: useAssignPackage(NORTE).mutateAsync,
    remove: useRemovePackage(NORTE).mutateAsync,
    translate: useSavePackageTemplateTranslation(NORTE).mutateAsync,
    erase: useDeletePackageTemplate(NORTE).mutateAsync,
  };
}

test('a write fails when the server has not done it, and not when only its answer was lost', async () => {
  const packages = await clients.syncClientPackagesUseCase.execute(NORTE);
  const [, hands, old] = await clients.syncPackageTemplatesUseCase.execute(NORTE);
  const people = await clients.syncClientsUseCase.execute(NORTE);
  const ana = people.find(({ clientId }) => clientId === 'ana')!;
  const { result } = renderHook(useWrites, withContainer(clients));
  const { update, add, block, assign, remove, translate, erase } = result.current;
  const [held] = packages;
  const writeAll = () =>
    act(() =>
      Promise.allSettled([
        add({ name: ' Zoe  Paz ', phone: null, language: null }),
        update({ client: ana, edits: { name: ' Anita ' } }),
        block({ clientId: `${NORTE}-1`, blocked: true, reason: ' Late ' }),
        block({ clientId: `${NORTE}-20`, blocked: false, reason: null }),
        assign({ clientId: 'ana', template: hands!, startAt: null, endAt: null }),
        remove({ clientId: held!.clientId, packageId: held!.id }),
        translate({ id: hands!.id, language: 'en', typed: { name: 'Hands ' } }),
        erase(old!.id),
      ]),
    );
  const writes = ['POST', 'PUT', 'DELETE'].map((method) => `${method} /api/admin/*`);
  const treat = (treatment: object) => {
    const lifts = writes.map((requests) => server.when(requests, treatment));
    // The sync of the lists is a read.
    lifts.push(server.when('POST /api/admin/catalog/sync', {}));
    return () => lifts.forEach((lift) => lift());
  };

  const lift = treat({ status: 500 });
  expect(new Set((await writeAll()).map(({ status }) => status))).toEqual(new Set(['rejected']));
  lift();
  treat({ isLost: true });
  const outcomes = await writeAll();
  expect(new Set(outcomes.map(({ status }) => status))).toEqual(new Set(['fulfilled']));
  const added = server.world.walkIns.filter(({ name }) => name === 'Zoe Paz');
  expect(outcomes[0]).toMatchObject({ status: 'fulfilled', value: { clientId: added[0]?.id } });
  expect(added).toHaveLength(1);
});
