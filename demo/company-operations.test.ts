import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { createCompanyOperationsModule } from '#/modules/company-operations';

import { createDemoServer, type DemoServer } from './server';

const NORTE = 'estudio-norte';
const SAVE = 'PUT /api/admin/my-company';

let server: DemoServer;
afterEach(() => server.close());

test('what is changed of how a company works is saved, and all else stays as others have left it', async () => {
  server = await createDemoServer();
  const { accessToken } = server.sessions.start('staff', { sub: 'luis', companyId: NORTE });
  const http = new HttpClient(await server.listen(), { getValidAccessToken: async () => accessToken });
  const operations = createCompanyOperationsModule({ staffHttpClient: http, rowStore: new SqliteRowStore() });
  const save = operations.saveCompanyOperationsUseCase;
  const stored = () => operations.getLocalCompanyOperationsUseCase.execute(NORTE);
  const company = server.world.companies.find(({ id }) => id === NORTE)!;

  expect(await stored()).toBeNull();
  const shown = await operations.syncCompanyOperationsUseCase.execute(NORTE);
  expect(await stored()).toEqual(shown);

  const before = structuredClone(company);
  Object.assign(company, { name: 'Norte', defaultCommissionEnabled: true, defaultCommissionPercentage: 35 });
  const saved = await save.execute(NORTE, { ...shown, toleranceHours: 1.5 }, shown);
  expect(saved).toEqual({
    ...shown,
    toleranceHours: 1.5,
    defaultCommissionEnabled: true,
    defaultCommissionPercentage: 35,
  });
  expect(await stored()).toEqual(saved);
  const { latitude: _latitude, longitude: _longitude, ...values } = saved;
  expect(company).toEqual({ ...before, ...values, name: 'Norte' });

  await save.execute(NORTE, { ...saved, defaultCommissionEnabled: false }, saved);
  expect(company).toMatchObject({ defaultCommissionEnabled: false, defaultCommissionPercentage: null });

  const sent = server.received(SAVE).length;
  const wrong = { ...saved, latitude: null, reminderSendHour: 23 };
  await expect(save.execute(NORTE, wrong, saved)).rejects.toMatchObject({
    errors: ['location', 'cutoff-hour'],
    message: 'Ajustes inválidos: location, cutoff-hour',
  });
  expect(server.received(SAVE)).toHaveLength(sent);
});
