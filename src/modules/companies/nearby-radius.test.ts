import { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

import { createCatalogModule } from './create-catalog-module';

const KEY = 'quorvane.settings.nearby-radius-km';
const storage = new AsyncStorageLocalStorage();
const { getNearbyRadiusUseCase, setNearbyRadiusUseCase } = createCatalogModule({
  httpClient: {} as HttpClient,
  rowStore: new SqliteRowStore(),
});

test.each([
  ['20', 20],
  ['25', 30],
  ['abc', 30],
  ['', 30],
  [null, 30],
])('the stored text %j counts as %d km', async (text, km) => {
  await (text === null ? storage.removeItem(KEY) : storage.setItem(KEY, text));
  expect(await getNearbyRadiusUseCase.execute()).toBe(km);
});

test('only a radius on offer is stored', async () => {
  await setNearbyRadiusUseCase.execute(50);
  await expect(setNearbyRadiusUseCase.execute(25)).rejects.toThrow(
    'El radio 25 km no es una de las opciones disponibles.',
  );
  expect(await storage.getItem(KEY)).toBe('50');
});
