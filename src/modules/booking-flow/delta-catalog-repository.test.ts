import { SqliteRowStore } from '#/core/database/row-store';
import { bumpLocalDataGeneration } from '#/core/data-generation';
import { engineOf } from '#/platform/database.node';

import { DeltaCatalogRepository } from './delta-catalog-repository';

const post = jest.fn<Promise<unknown>, [path: string, body?: unknown, options?: unknown]>();
let language = 'es';
const catalogs = new DeltaCatalogRepository({ post }, new SqliteRowStore(), () => language);

const service = (id: string, price = 30) => ({
  id,
  categoryId: 'hair',
  name: id,
  description: null,
  price,
  effectivePrice: price,
  durationMinutes: 45,
  multiBookingOrder: 1,
  photoBlobId: null,
});
const artist = (id: string, price = 30) => ({
  id,
  name: id,
  photoBlobId: null,
  services: [{ serviceId: 'cut', price, durationMinutes: 45 }],
});
const nothing = { changed: [], removedIds: [] };
const answer = (syncedAt: string, parts = {}) => ({
  categories: nothing,
  services: nothing,
  employees: nothing,
  pricing: null,
  syncedAt,
  ...parts,
});
const firstAnswer = answer('t1', {
  categories: {
    changed: [
      { id: 'nails', name: 'Uñas', sortOrder: 1 },
      { id: 'hair', name: 'Cabello' },
    ],
    removedIds: [],
  },
  services: { changed: [service('cut'), service('color', 80)], removedIds: [] },
  employees: { changed: [artist('marta')], removedIds: [] },
  pricing: { hash: 'h1', items: [{ serviceId: 'cut', effectivePrice: 24 }] },
});

beforeEach(async () => {
  post.mockReset();
  await new SqliteRowStore().clearOthers('', '');
});

async function syncFirst() {
  post.mockResolvedValueOnce(firstAnswer);
  return catalogs.sync('c1');
}

test('the first sync asks for everything, and what it brings is there from then on', async () => {
  expect(await catalogs.getLocal('c1')).toBeNull();
  const synced = await syncFirst();
  expect(post).toHaveBeenCalledWith(
    '/api/services/catalog/sync',
    { since: null, knownCategoryIds: [], knownServiceIds: [], knownEmployeeIds: [], pricingHash: null },
    { params: { companyId: 'c1' }, reads: true },
  );
  expect(synced.categories.map(({ id }) => id)).toEqual(['hair', 'nails']);
  expect(synced.services).toMatchObject([
    { id: 'cut', price: 30, effectivePrice: 24, description: '', appliedPromotions: [] },
    { id: 'color', price: 80, effectivePrice: 80 },
  ]);
  const stored = await catalogs.getLocal('c1');
  expect(stored?.services).toHaveLength(2);
  expect(stored?.services).toEqual(expect.arrayContaining(synced.services));

  post.mockResolvedValueOnce(answer('t1'));
  expect(await catalogs.sync('empty')).toEqual({ categories: [], services: [], employees: [] });
  expect(await catalogs.getLocal('empty')).not.toBeNull();
});

test('a later sync brings the difference; prices that it leaves out stay', async () => {
  await syncFirst();
  post.mockResolvedValueOnce(
    answer('t2', {
      categories: { changed: [], removedIds: ['nails'] },
      services: { changed: [service('cut', 32), service('shave')], removedIds: ['color'] },
    }),
  );
  const synced = await catalogs.sync('c1');
  expect(post.mock.lastCall?.[1]).toEqual({
    since: 't1',
    knownCategoryIds: expect.arrayContaining(['hair', 'nails']),
    knownServiceIds: expect.arrayContaining(['cut', 'color']),
    knownEmployeeIds: ['marta'],
    pricingHash: 'h1',
  });
  expect(synced).toMatchObject({
    categories: [{ id: 'hair' }],
    services: [{ id: 'cut', price: 32, effectivePrice: 24 }, { id: 'shave' }],
    employees: [{ id: 'marta' }],
  });
  expect(await catalogs.getLocal('c1')).toEqual(synced);
});

test('in another language what is stored shows until everything has come anew', async () => {
  await syncFirst();
  const stored = await catalogs.getLocal('c1');
  post.mockRejectedValueOnce(new Error('offline'));
  const running = catalogs.sync('c1');
  language = 'fr';
  post.mockResolvedValueOnce(
    answer('t2', { services: { changed: [{ ...service('cut'), name: 'Coupe' }], removedIds: [] } }),
  );
  const synced = catalogs.sync('c1');
  await expect(running).rejects.toThrow('offline');
  expect(await catalogs.getLocal('c1')).toEqual(stored);

  expect((await synced).services).toMatchObject([{ id: 'cut', name: 'Coupe' }]);
  expect(post.mock.lastCall?.[1]).toMatchObject({ since: null, knownServiceIds: [], pricingHash: null });
  expect(await catalogs.getLocal('c1')).toEqual(await synced);
  language = 'es';
});

test('what can’t be read holds back nothing else, and is asked for again', async () => {
  await syncFirst();
  post.mockResolvedValue(
    answer('t2', {
      services: {
        changed: [
          { ...service('cut'), price: 'free' },
          service('shave'),
          { ...service('wax'), effectivePrice: 5, appliedPromotions: [{ discountType: 'gift' }] },
        ],
        removedIds: [],
      },
      pricing: { hash: 'h2', items: [{ serviceId: 'color' }, { serviceId: 'shave', effectivePrice: 20 }] },
    }),
  );
  const { services } = await catalogs.sync('c1');
  expect(services.map(({ id, effectivePrice }) => [id, effectivePrice])).toEqual([
    ['color', 80],
    ['shave', 20],
    ['wax', 30],
  ]);
  await catalogs.sync('c1');
  expect(post.mock.lastCall?.[1]).toMatchObject({
    since: 't2',
    knownServiceIds: ['color', 'shave', 'wax'],
  });
});

test('callers share the request of their company, and a failed one leaves what is stored', async () => {
  await syncFirst();
  const stored = await catalogs.getLocal('c1');
  post.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(answer('t1'));
  const failing = catalogs.sync('c1');
  expect(catalogs.sync('c1')).toBe(failing);
  const other = catalogs.sync('c2');
  await expect(failing).rejects.toThrow('offline');
  await other;

  post.mockResolvedValueOnce({ ...answer('t2'), employees: null });
  await expect(catalogs.sync('c1')).rejects.toThrow();
  expect(post).toHaveBeenCalledTimes(4);
  expect(await catalogs.getLocal('c1')).toEqual(stored);
});

test('when a part can not be stored, it is shown, and the next sync asks for the same difference again', async () => {
  await syncFirst();
  const engine = engineOf('quorvane.db');
  engine.exec(`
    CREATE TRIGGER full BEFORE INSERT ON rows WHEN new.collection = 'catalog:c1:employees'
    BEGIN SELECT RAISE(ABORT, 'disk full'); END
  `);
  const difference = answer('t2', {
    services: { changed: [service('cut', 32)], removedIds: [] },
    employees: { changed: [artist('marta', 35)], removedIds: [] },
  });
  post.mockResolvedValue(difference);
  const shown = await catalogs.sync('c1');
  expect(shown.employees).toMatchObject([{ services: [{ price: 35 }] }]);
  engine.exec('DROP TRIGGER full');

  await catalogs.sync('c1');
  expect(post.mock.lastCall?.[1]).toMatchObject({ since: 't1' });
  expect(await catalogs.getLocal('c1')).toEqual(shown);
});

test('an answer that comes after a wipe is not stored', async () => {
  post.mockImplementationOnce(async () => {
    bumpLocalDataGeneration();
    return firstAnswer;
  });
  await expect(catalogs.sync('c1')).rejects.toThrow('se borraron los datos');
  expect(await catalogs.getLocal('c1')).toBeNull();
});
