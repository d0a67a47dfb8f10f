import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { createBookingFlowModule } from '#/modules/booking-flow';
import { createPromotionsModule, emptyRule } from '#/modules/promotions';
import { weekdayOf } from '#/ui/format/calendar';

import { companyWith } from './companies';
import { inDays } from './schedule';
import { createDemoServer, type DemoServer } from './server';

const NORTE = 'estudio-norte';
const CREATE = 'POST /api/admin/promotions';

let server: DemoServer;
let client: (role: 'staff' | 'client', personId: string) => HttpClient;
let luis: ReturnType<typeof createPromotionsModule>;

beforeEach(async () => {
  const rowStore = new SqliteRowStore();
  await rowStore.clearOthers('', '');
  server = await createDemoServer();
  const address = await server.listen();
  client = (role, sub) => {
    const { accessToken } = server.sessions.start(role, { sub, companyId: NORTE });
    return new HttpClient(address, { getValidAccessToken: async () => accessToken });
  };
  luis = createPromotionsModule({ staffHttpClient: client('staff', 'luis'), rowStore });
});
afterEach(() => server.close());

const rule = { ...emptyRule(), target: 'service', targetId: 'corte', magnitude: 10 } as const;
const tuesday = { name: '  Martes  ', description: '', active: true, rules: [rule] };
const named = async (name: string) =>
  (await luis.syncPromotionsUseCase.execute(NORTE)).filter((promotion) => promotion.name === name);

test('what consumers pay follows a promotion at once', async () => {
  const ana = createBookingFlowModule({
    httpClient: client('client', 'ana'),
    rowStore: new SqliteRowStore(),
    appLanguage: () => 'es',
  });
  const today = inDays(0);
  const quote = async (time: string) =>
    (await ana.getServicePriceUseCase.execute(NORTE, 'corte', 'marta', today, time)).effectivePrice;
  const listed = async () =>
    (await ana.syncCatalogUseCase.execute(NORTE)).services.find(({ id }) => id === 'corte')?.effectivePrice;
  expect([await quote('10:00'), await listed()]).toEqual([45_000, 45_000]);

  await luis.savePromotionUseCase.execute(NORTE, { promotion: null, changes: tuesday });
  expect([await quote('10:00'), await listed()]).toEqual([40_500, 40_500]);

  const [promotion] = await named('Martes');
  const hours = { allDay: false, startTime: '09:00', endTime: '18:00' };
  const rules = [{ ...rule, ...hours, schedule: 'recurring' as const, days: [weekdayOf(today)] }];
  await luis.savePromotionUseCase.execute(NORTE, { promotion: promotion!, changes: { rules } });
  expect([await quote('17:45'), await quote('18:00')]).toEqual([40_500, 45_000]);

  await luis.deletePromotionUseCase.execute(NORTE, promotion!.id);
  expect(await quote('10:00')).toBe(45_000);
});

test('a promotion whose answer is lost is there once, also when nobody knew whether it was saved', async () => {
  server.when(CREATE, { isLost: true, times: 1 });
  await luis.savePromotionUseCase.execute(NORTE, { promotion: null, changes: tuesday });
  expect(await named('Martes')).toHaveLength(1);

  const changes = { ...tuesday, name: 'Otra' };
  server.when(CREATE, { isLost: true, times: 1 });
  const firstTry = luis.savePromotionUseCase
    .execute(NORTE, { promotion: null, changes })
    .catch((reason: unknown) => reason);
  while (server.received(CREATE).length < 2) await new Promise((resolve) => setTimeout(resolve, 10));
  const comeBack = server.when('POST /api/admin/catalog/sync', { status: 503 });
  const { otherIds } = (await firstTry) as { otherIds: ReadonlySet<string> };
  comeBack();
  // Corrected meanwhile, a rule isn't added once more.
  const corrected = { ...changes, rules: [{ ...rule, magnitude: 20 }] };
  await luis.savePromotionUseCase.execute(NORTE, { promotion: null, changes: corrected, otherIds });
  expect(await named('Otra')).toMatchObject([{ rules: [{ magnitude: 20 }] }]);
});

test('a change leaves the rest as colleagues have set it, and never brings a deleted promotion back', async () => {
  const [opened] = await named('Manos felices');
  await luis.savePromotionUseCase.execute(NORTE, { promotion: opened!, changes: { active: false } });
  await luis.savePromotionUseCase.execute(NORTE, { promotion: opened!, changes: { name: 'Manos' } });
  expect(await named('Manos')).toMatchObject([{ active: false, rules: opened!.rules }]);

  await luis.deletePromotionUseCase.execute(NORTE, opened!.id);
  await expect(
    luis.savePromotionUseCase.execute(NORTE, { promotion: opened!, changes: { name: 'Manos' } }),
  ).rejects.toMatchObject({ status: 404 });
  expect(await named('Manos')).toEqual([]);
});

test('a translation needs a name; those who may not read promotions are told so', async () => {
  const { savePromotionTranslationUseCase: translate, getLocalPromotionsUseCase: stored } = luis;
  expect(await stored.execute(NORTE)).toBeNull();
  const [{ id } = { id: '' }] = await named('Manos felices');
  await translate.execute(NORTE, id, 'en', { name: ' Happy hands ', description: ' ' });
  const input = { name: ' ', description: '' };
  await expect(translate.execute(NORTE, id, 'fr', input)).rejects.toThrow('invalid-translation');
  expect(await named('Manos felices')).toMatchObject([
    { translations: { en: { name: 'Happy hands', description: null } } },
  ]);

  companyWith(NORTE, server.world).staff.find(({ personId }) => personId === 'luis')!.rights = [];
  await expect(luis.syncPromotionsUseCase.execute(NORTE)).rejects.toMatchObject({ status: 403 });
});
