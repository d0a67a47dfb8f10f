import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { createCatalogModule } from '#/modules/companies';
import { createFollowRequestsModule } from '#/modules/follow-requests';

import { createDemoServer, type DemoServer } from './server';

const NORTE = 'estudio-norte';

let server: DemoServer;
let address: string;

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  server = await createDemoServer();
  address = await server.listen();
});
afterEach(() => server.close());

function clientOf(identity: 'client' | 'staff', personId: string) {
  const companyId = identity === 'staff' ? NORTE : undefined;
  const { accessToken } = server.sessions.start(identity, { sub: personId, companyId });
  return new HttpClient(address, { getValidAccessToken: async () => accessToken });
}

test('a private company lets some of those in who ask to follow it', async () => {
  const { world } = server;
  world.companies.find(({ id }) => id === NORTE)!.isPrivate = true;
  const luis = createFollowRequestsModule({
    staffHttpClient: clientOf('staff', 'luis'),
    rowStore: new SqliteRowStore(),
  });
  const sync = () => luis.syncFollowRequestsUseCase.execute(NORTE);
  for (const personId of ['pablo', 'noa', 'eva']) {
    const httpClient = clientOf('client', personId);
    await createCatalogModule({ httpClient, rowStore: new SqliteRowStore() }).followCompanyUseCase.execute(
      NORTE,
    );
  }

  expect(await sync()).toMatchObject([{ name: 'Pablo Ruiz' }, { name: null }, { name: 'Eva Sanz' }]);
  await luis.respondFollowRequestUseCase.execute(NORTE, 'pablo', true);
  await luis.respondFollowRequestUseCase.execute(NORTE, 'noa', false);
  expect(await sync()).toMatchObject([{ clientId: 'eva' }]);
  expect(await luis.getLocalFollowRequestsUseCase.execute(NORTE)).toHaveLength(1);
  const followers = world.followedCompanies.filter(({ id }) => id === NORTE).map(({ personId }) => personId);
  expect(followers).toEqual(['ana', 'pablo']);
});
