import { HttpClient } from '#/core/http/http-client';
import { MyBusinessCatalogDtoSchema } from '#/modules/business-catalog/records/catalog-schemas';
import { loopbackServer } from '#/testing/loopback-server';

import { HttpBusinessCatalogRepository } from './http-business-catalog-repository';

const server = loopbackServer();
const token = `.${btoa(JSON.stringify({ companyId: 'salon' }))}.`;
const catalog = () =>
  new HttpBusinessCatalogRepository(new HttpClient(server.url, { getValidAccessToken: async () => token }));

const service = { categoryId: 'hair', name: 'Cut', durationMinutes: 30, price: 10, description: '' };
const artist = { name: 'Ana', email: 'ana@example.com', phone: null, serviceIds: [] };
const text = { name: 'Cut', description: '' };

type Call = (catalog: HttpBusinessCatalogRepository) => Promise<unknown>;
const CALLS: Record<string, Call> = {
  categories: (c) => c.setCategories('salon', ['a', 'b']),
  service: (c) => c.createService('salon', service),
  translation: (c) => c.saveServiceTranslation('salon', 'a/b', 'en', text),
  artist: (c) => c.addArtist('salon', artist),
  invitation: (c) => c.resendArtistInvitation('salon', 'ana'),
};

test.each([
  ['categories', 409, 'CATEGORY_IN_USE', 'business.categories.error-in-use'],
  ['categories', 200, null, 'business.categories.error-generic'],
  ['service', 404, 'CATEGORY_NOT_FOUND', 'business.service.error-category-gone'],
  ['service', 409, 'EMAIL_TAKEN', 'business.service.error-save'],
  ['translation', 409, 'LANGUAGE_NOT_TRANSLATABLE', 'translations.error-language'],
  ['translation', 404, null, 'translations.error-gone'],
  ['artist', 404, 'EMAIL_TAKEN', 'business.artist.error-email-taken'],
  ['artist', 404, null, 'business.artist.error-service-gone'],
  ['artist', 200, null, 'business.artist.error-save'],
  ['invitation', 429, 'ARTIST_DAILY_LIMIT', 'business.artist.error-daily-limit'],
])('what is told when saving (%s) is answered with %d %s', async (call, status, code, key) => {
  server.answer = () => ({ status, body: { code } });
  await expect(CALLS[call]!(catalog())).rejects.toMatchObject({ messageKey: `quorvane.${key}` });
});

test('categories come in their new order; a translation without a description has none', async () => {
  const saved = [
    { id: 'a', sortOrder: 2 },
    { id: 'b', sortOrder: 1 },
    { id: 'c', sortOrder: 2 },
  ];
  server.answer = () => ({ body: saved });
  expect(await catalog().setCategories('salon', ['b', 'a', 'c'])).toEqual(['b', 'a', 'c']);
  await CALLS.translation!(catalog());
  const { url, body } = server.requests.at(-1)!;
  expect([url, JSON.parse(body)]).toEqual([
    '/api/admin/services/a%2Fb/translations/en',
    { name: 'Cut', description: null },
  ]);
});

test('an older server’s catalog is read with what it lacks', () => {
  const { description: _, ...older } = { ...service, id: 'cut', isActive: true, photoBlobId: null };
  const answer = {
    showPrices: true,
    fullServiceEnabled: true,
    currency: 'COP',
    whatsAppMessages: null,
    categories: [{ id: 'hair', name: 'Hair', sortOrder: 1 }],
    services: [{ ...older, translations: { en: { name: 'Cut', updatedAt: 't' } } }],
    artists: [{ id: 'ana' }, { id: 'eva', color: 'red' }],
  };
  expect(MyBusinessCatalogDtoSchema.parse(answer)).toMatchObject({
    whatsAppMessages: {},
    artistCount: 2,
    artists: answer.artists,
    categories: [{ translations: {} }],
    services: [{ description: '', textChangedAt: '', translations: { en: { description: null } } }],
  });
});
