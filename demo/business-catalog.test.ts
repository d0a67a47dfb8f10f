import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { PhotoNotSavedError } from '#/core/query/photo-not-saved-error';
import { NewRecordInDoubtError } from '#/core/query/save-new-record';
import { createAgendaModule } from '#/modules/agenda';
import { createBookingFlowModule } from '#/modules/booking-flow';
import { createBusinessCatalogModule, defaultTerms } from '#/modules/business-catalog';
import { createCompanyProfileModule } from '#/modules/company-profile';

import { companyWith } from './companies';
import { createDemoServer, type DemoServer } from './server';

jest.mock('#/platform/form-file', () => jest.requireActual('#/platform/form-file.web'));

const NORTE = 'estudio-norte';
const brows = { categoryId: 'mirada', name: 'Brows', durationMinutes: 45, price: 25_000, description: '' };
const zoe = { name: 'Zoe', email: ' Zoe@Example.com', phone: ' ', services: { corte: true, cejas: true } };
const photo = { uri: 'data:image/jpeg,seen', fileName: 'photo-1-0.jpg', mimeType: 'image/jpeg' };

let server: DemoServer;
let address: string;
let luis: ReturnType<typeof salonOf>;
let ana: ReturnType<typeof consumer>;

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  server = await createDemoServer();
  address = await server.listen();
  luis = salonOf('luis');
  ana = consumer('ana');
});
afterEach(() => server.close());

function salonOf(personId: string) {
  const { accessToken } = server.sessions.start('staff', { sub: personId, companyId: NORTE });
  const staffHttpClient = new HttpClient(address, { getValidAccessToken: async () => accessToken });
  const agenda = createAgendaModule({ staffHttpClient, rowStore: new SqliteRowStore() });
  return createBusinessCatalogModule({ staffHttpClient }, agenda);
}

/** What somebody who books sees of the salon. */
function consumer(personId: string) {
  const { accessToken } = server.sessions.start('client', { sub: personId });
  const httpClient = new HttpClient(address, { getValidAccessToken: async () => accessToken });
  const { syncCatalogUseCase, getBookingCompanyUseCase } = createBookingFlowModule({
    httpClient,
    rowStore: new SqliteRowStore(),
    appLanguage: () => 'es',
  });
  const profiles = createCompanyProfileModule({ httpClient, staffHttpClient: httpClient });
  return {
    service: async (serviceId: string) =>
      (await syncCatalogUseCase.execute(NORTE)).services.find(({ id }) => id === serviceId),
    offer: async (artistId: string, serviceId: string) =>
      (await syncCatalogUseCase.execute(NORTE)).employees
        .find(({ id }) => id === artistId)
        ?.services.find((offer) => offer.serviceId === serviceId),
    company: () => getBookingCompanyUseCase.execute(NORTE),
    profile: () => profiles.getCompanyProfileUseCase.execute(NORTE),
  };
}

const servicesCalled = async (name: string) =>
  (await luis.getMyBusinessCatalogUseCase.execute(NORTE)).services.filter((service) => service.name === name);

test('consumers see a new service with its photo, and no longer see a paused one', async () => {
  const { id } = await luis.saveServiceUseCase.execute(NORTE, {
    draft: { ...brows, name: ' Brows ' },
    photo,
  });
  const service = await ana.service(id);
  expect(service).toMatchObject(brows);
  const picture = await fetch(`${address}/api/services/${id}/photo?v=${service?.photoBlobId}`);
  expect([picture.headers.get('content-type'), await picture.text()]).toEqual(['image/jpeg', 'seen']);

  await luis.setServiceVisibilityUseCase.execute(NORTE, id, false);
  expect(await ana.service(id)).toBeUndefined();
  await luis.deleteServicePhotoUseCase.execute(NORTE, id);
  expect(await servicesCalled('Brows')).toMatchObject([{ isActive: false, photoBlobId: null }]);
  await luis.deleteServiceUseCase.execute(NORTE, id);
  expect(await servicesCalled('Brows')).toEqual([]);
  await expect(luis.deleteServiceUseCase.execute(NORTE, 'corte')).rejects.toThrow('ServiceInUse');
});

test('a service whose photo or answer is lost is there once', async () => {
  server.when('POST /api/admin/services/*/photo', { status: 500, times: 1 });
  const { saveServiceUseCase: save } = luis;
  const error = await save.execute(NORTE, { draft: brows, photo }).catch((reason: unknown) => reason);
  expect(error).toBeInstanceOf(PhotoNotSavedError);
  const { savedId: id } = error as PhotoNotSavedError;
  expect(await save.execute(NORTE, { id, draft: brows, photo })).toMatchObject({ id });
  expect(await servicesCalled('Brows')).toMatchObject([{ id, photoBlobId: expect.any(String) }]);

  server.when('POST /api/admin/my-business/services', { isLost: true, times: 1 });
  const other = await save.execute(NORTE, { draft: brows });
  expect((await servicesCalled('Brows')).map((service) => service.id)).toEqual([id, other.id]);
});

test('a service of which nobody knew whether it was saved is found by the next try', async () => {
  const add = 'POST /api/admin/my-business/services';
  server.when(add, { isLost: true, times: 1 });
  const { saveServiceUseCase: save } = luis;
  const firstTry = save.execute(NORTE, { draft: brows }).catch((reason: unknown) => reason);
  while (server.received(add).length === 0) await new Promise((resolve) => setTimeout(resolve, 10));
  const comeBack = server.when('GET /api/admin/my-business/catalog', { status: 503 });
  const error = await firstTry;
  expect(error).toBeInstanceOf(NewRecordInDoubtError);
  comeBack();
  const { otherIds } = error as NewRecordInDoubtError;
  await save.execute(NORTE, { draft: { ...brows, price: 30_000 }, otherIds });
  expect(await servicesCalled('Brows')).toMatchObject([{ price: 30_000 }]);
});

test('a change of one field leaves the others as colleagues have set them', async () => {
  const { saveServiceUseCase: save } = luis;
  await save.execute(NORTE, { id: 'corte', draft: { price: 12.345 } });
  const { textChangedAt } = (await servicesCalled('Corte'))[0]!;
  await save.execute(NORTE, { id: 'corte', draft: { name: 'Corte a tijera', description: undefined } });
  const [service] = await servicesCalled('Corte a tijera');
  expect(service).toMatchObject({ price: 12.345, description: expect.stringContaining('Asesoría') });
  expect(service!.textChangedAt > textChangedAt).toBe(true);
  // Marta has the salon's price, Inés her own.
  expect(await ana.offer('marta', 'corte')).toMatchObject({ price: 12.345 });
  expect(await ana.offer('ines', 'corte')).toMatchObject({ price: 38_000 });
  await expect(save.execute(NORTE, { id: 'gone', draft: {} })).rejects.toMatchObject({
    messageKey: 'quorvane.translations.error-gone',
  });

  await luis.setWhatsAppMessagesUseCase.execute(NORTE, { es: ' Hola ', fr: ' ' });
  const { whatsAppMessages } = await luis.getMyBusinessCatalogUseCase.execute(NORTE);
  expect(whatsAppMessages).toEqual({ es: 'Hola', en: expect.stringContaining('Hello') });
  expect(await ana.profile()).toMatchObject({ whatsAppMessage: 'Hola' });
  await luis.setShowPricesUseCase.execute(NORTE, false);
  expect(await ana.company()).toMatchObject({ showPrices: false });
});

test('an artist is invited once, also when the photo fails, and signs in to the salon', async () => {
  server.when('POST /api/admin/employees/*/photo', { status: 500, times: 1 });
  const { saveArtistUseCase: save } = luis;
  // Some may add artists whom they may not see.
  const show = server.when('GET /api/admin/my-business/artists', { status: 403 });
  const { savedId: id } = await save.execute(NORTE, { draft: zoe, photo }).catch((error) => error);
  show();
  const saved = await save.execute(NORTE, { id, draft: zoe, photo });
  const email = 'zoe@example.com';
  expect(saved).toMatchObject({ id, email, phone: null, status: 'invited', serviceIds: ['corte', 'cejas'] });
  await luis.resendArtistInvitationUseCase.execute(NORTE, id);
  await expect(save.execute(NORTE, { draft: zoe })).rejects.toMatchObject({
    messageKey: 'quorvane.business.artist.error-email-taken',
  });

  const { accessToken } = server.sessions.start('client', { sub: email });
  const client = new HttpClient(address, { getValidAccessToken: async () => accessToken });
  await client.post('/api/clients/me/staff-session', { companyId: NORTE });
  const artists = await luis.getMyArtistsUseCase.execute(NORTE);
  expect(artists.find((artist) => artist.id === id)).toMatchObject({ status: 'active' });
  await expect(save.execute(NORTE, { id, draft: { email: 'zoe@example.org' } })).rejects.toMatchObject({
    messageKey: 'quorvane.business.artist.error-email-locked',
  });
  await luis.setArtistActiveUseCase.execute(NORTE, id, false);
  await expect(client.post('/api/clients/me/staff-session', { companyId: NORTE })).rejects.toThrow('403');
});

test('an owner who works there too keeps all rights, also once a colleague has deactivated the artist', async () => {
  const { staff, employees } = companyWith(NORTE, server.world);
  const owner = staff.find(({ isOwner }) => isOwner)!;
  const { email } = server.world.people.find(({ id }) => id === owner.personId)!;
  const before = { ...owner };
  const add = () => luis.saveArtistUseCase.execute(NORTE, { draft: { ...zoe, email: email! } });
  const artist = await add();
  expect(artist).toMatchObject({ email, status: 'active' });
  expect(owner).toEqual({ ...before, employeeId: artist.id, phone: null });
  await expect(add()).rejects.toMatchObject({ messageKey: 'quorvane.business.artist.error-email-taken' });
  employees.find(({ id }) => id === artist.id)!.isActive = false;
  await expect(luis.getMyArtistsUseCase.execute(NORTE)).resolves.toBeDefined();
});

test('an artist’s terms change one by one, and only when all of them are known', async () => {
  const { setArtistServiceTermsUseCase: set, syncArtistServiceTermsUseCase: sync } = luis;
  const edit = { ...defaultTerms('corte'), priceOverride: 50_000, commissionValue: 9000 };
  const edits = { corte: { ...edit, commissionType: 'fixed' as const } };
  await set.execute(NORTE, { artistId: 'ines', serviceIds: ['corte', 'color', 'cejas'], edits });
  const color = { priceOverride: 160_000, durationOverrideMinutes: 150, commissionValue: 45 };
  const terms = [edits.corte, { ...defaultTerms('color'), ...color }, defaultTerms('cejas')];
  expect(await sync.execute(NORTE, 'ines')).toEqual(terms);
  expect(await luis.getLocalArtistServiceTermsUseCase.execute(NORTE, 'ines')).toEqual(terms);
  expect(await ana.offer('ines', 'corte')).toMatchObject({ price: 50_000 });

  const write = 'PUT /api/admin/employees/*/services';
  const writes = server.received(write).length;
  await expect(set.execute(NORTE, { artistId: 'gone', serviceIds: ['corte'], edits })).rejects.toMatchObject({
    name: 'ArtistTermsUnknownError',
  });
  server.world.companies[0]!.staff[0]!.rights = ['employee-services.update'];
  await expect(set.execute(NORTE, { artistId: 'ines', serviceIds: ['corte'], edits })).rejects.toMatchObject({
    status: 403,
  });
  expect(server.received(write)).toHaveLength(writes);
});

test('what is new to an artist begins with the commission that the company gives everybody', async () => {
  const services = { cejas: true };
  const newTerms = async (id: string) => {
    await luis.saveArtistUseCase.execute(NORTE, { id, draft: { services } });
    const terms = await luis.syncArtistServiceTermsUseCase.execute(NORTE, id);
    return terms!.map(({ serviceId, commissionValue }) => [serviceId, commissionValue]);
  };
  expect(await newTerms('marta')).toEqual(
    expect.arrayContaining([
      ['corte', 50],
      ['cejas', null],
    ]),
  );
  const everybody = { defaultCommissionEnabled: true, defaultCommissionPercentage: 35 };
  Object.assign(companyWith(NORTE, server.world), everybody);
  expect(await newTerms('ines')).toEqual(
    expect.arrayContaining([
      ['corte', 45],
      ['cejas', 35],
    ]),
  );
});

test('categories are chosen and ordered; one with services stays, and so does what colleagues change', async () => {
  const { setServiceCategoriesUseCase: set, getServiceCategoryChoicesUseCase: get } = luis;
  // One that other businesses are no longer offered.
  const norte = server.world.companies.find(({ id }) => id === NORTE)!;
  norte.categories.push({ id: 'barba', name: 'Barba', translations: {}, sortOrder: 9 });
  const { selectedIds: formerIds } = await get.execute(NORTE);
  const ids = ['mirada', 'masajes', 'barba', 'manos', 'color', 'cabello'];
  expect(await set.execute(NORTE, { formerIds, ids: [...ids, 'manos'] })).toEqual(ids);
  // Somebody else has seen neither the new category nor the new order yet.
  expect(await set.execute(NORTE, { formerIds, ids: [...formerIds, 'barberia'] })).toEqual([
    ...ids,
    'barberia',
  ]);
  expect(await set.execute(NORTE, { formerIds: [...ids, 'barberia'], ids })).toEqual(ids);
  const choices = await get.execute(NORTE);
  expect(choices.selectedIds).toEqual(ids);
  expect(choices.categories.find(({ id }) => id === 'mirada')).toMatchObject({ serviceCount: 3 });
  await expect(set.execute(NORTE, { formerIds: ids, ids: ['mirada'] })).rejects.toMatchObject({
    messageKey: 'quorvane.business.categories.error-not-empty',
  });
});
