import { localDatabase } from '#/core/database/local-database';
import { engineOf } from '#/platform/database.node';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

import { HttpTranslationsRemote } from './http-translations-remote';
import { LanguagePreference } from './language-preference';
import { SqliteTranslationsStore } from './sqlite-translations-store';
import { TranslationsService } from './translations-service';

const entry = (text: string) => ({ defaultValue: text, translations: { en: `${text} (en)` } });
const shipped = {
  dictionary: { a: entry('A'), b: entry('B') },
  syncedAt: '2026-10-06T08:12:24.395127+00:00',
};
const LATER = '2026-10-06T08:12:24.396000+00:00';

const store = new SqliteTranslationsStore();
const post = jest.fn();
const service = new TranslationsService(
  store,
  new HttpTranslationsRemote({ post }),
  () => shipped,
  new LanguagePreference(new AsyncStorageLocalStorage()),
  () => 'fr-CA',
);

test('the first start has the shipped catalogue and follows the device until a language is chosen', async () => {
  expect(await service.load()).toEqual({ ...shipped, language: 'fr' });
  await service.saveLanguage('en');
  expect(await service.load()).toEqual({ ...shipped, language: 'en' });
});

test('a full phone keeps the language', async () => {
  await localDatabase();
  const engine = engineOf('quorvane.db');
  engine.exec(`DELETE FROM watermarks;
    CREATE TRIGGER full BEFORE INSERT ON watermarks BEGIN SELECT RAISE(ABORT, 'disk full'); END`);
  expect(await service.load()).toEqual({ ...shipped, language: 'en' });
  engine.exec('DROP TRIGGER full');
});

test.each([
  ['2026-10-06T08:12:24.394999+00:00', shipped.dictionary],
  ['2026-10-06T03:12:24.3951279-05:00', { a: entry('newer'), c: entry('C') }],
  [LATER, { a: entry('newer'), c: entry('C') }],
  ['unreadable', { a: entry('newer'), c: entry('C') }],
])(
  'what the server changed until %s holds when it is later than the shipped catalogue',
  async (at, texts) => {
    await store.startOver('former');
    const changed = { a: entry('newer'), c: entry('C'), b: entry('removed after it was changed') };
    await store.add({ changed, removedIds: ['b', 'unknown'], syncedAt: at }, 'former');
    const { dictionary, syncedAt } = await service.load();
    expect(dictionary).toEqual(texts);
    expect(syncedAt).toBe(texts === shipped.dictionary ? shipped.syncedAt : at);
    expect(await service.load()).toMatchObject({ dictionary, syncedAt });
  },
);

describe('a sync', () => {
  beforeEach(() => store.startOver(shipped.syncedAt));

  test('takes over new, changed and removed texts', async () => {
    post.mockResolvedValueOnce({
      resources: [
        { id: 'a', ...entry('A2'), area: 'ignored' },
        { id: 'c', ...entry('C') },
      ],
      deletedIds: ['b', 'unknown'],
      serverTime: LATER,
    });
    const expected = { dictionary: { a: entry('A2'), c: entry('C') }, syncedAt: LATER };
    expect(await service.sync(shipped)).toEqual({ ...expected, changed: true });
    expect(await service.load()).toMatchObject(expected);
    expect(post).toHaveBeenLastCalledWith(
      '/api/public-translations/sync',
      { ids: [], lastSyncDate: shipped.syncedAt, language: null, companyId: null, prefixes: ['quorvane.'] },
      { authenticated: false, reads: true },
    );
  });

  test('without changes moves the watermark and keeps the dictionary object', async () => {
    post.mockResolvedValueOnce({ resources: [], deletedIds: [], serverTime: LATER });
    const result = await service.sync(shipped);
    expect(result).toEqual({ ...shipped, syncedAt: LATER, changed: false });
    expect(result.dictionary).toBe(shipped.dictionary);
    expect(await service.load()).toMatchObject({ ...shipped, syncedAt: LATER });
  });

  test.each([
    ['of the wrong shape', shipped.syncedAt, { id: 'a', defaultValue: 'A2', translations: { en: null } }],
    ['to another catalogue than the stored one', LATER, { id: 'a', ...entry('A2') }],
  ])('answered with changes %s stores nothing', async (_, since, resource) => {
    post.mockResolvedValueOnce({ resources: [resource], deletedIds: [], serverTime: '2027-01-01T00:00:00Z' });
    await expect(service.sync({ ...shipped, syncedAt: since })).rejects.toThrow();
    expect(await service.load()).toMatchObject(shipped);
  });
});
