import { HttpClient } from '#/core/http/http-client';
import { loopbackServer } from '#/testing/loopback-server';

import type { ApplicationPhoto } from './company-application-draft';
import { createCompanyApplicationModule } from './create-company-application-module';

jest.mock('#/platform/form-file', () => jest.requireActual('#/platform/form-file.web'));

const server = loopbackServer();
const create = () =>
  createCompanyApplicationModule({
    httpClient: new HttpClient(server.url, { getValidAccessToken: async () => 'token' }) as never,
  });

const held = {
  id: '1',
  name: 'Salón Aurora',
  description: 'Cortes',
  status: 0,
  rejectionReason: null,
  categoryIds: ['a'],
  photos: [{ id: 'p1', photoBlobId: 'b1' }],
};
const photo: ApplicationPhoto = {
  kind: 'local',
  photo: { uri: 'data:image/png;base64,AAAA', fileName: 'photo.png', mimeType: 'image/png' },
};
const draft = {
  name: 'Salón Aurora',
  description: 'Cortes',
  categoryIds: ['a', 'b'],
  photos: [photo],
  location: { latitude: 4.6, longitude: -74.1 },
  contactWhatsApp: '573001112233',
  instagram: 'aurora',
  address: 'Calle 45 # 12-34',
};

test('there may be no application, and one that this version can’t read is not taken for none', async () => {
  const { getMyCompanyApplicationUseCase: getMine } = create();
  server.answer = () => ({ status: 204 });
  expect(await getMine.execute()).toBeNull();
  server.answer = () => ({ body: { ...held, status: 2 } });
  expect(await getMine.execute()).toMatchObject({ status: 'rejected', latitude: null, address: null });
  server.answer = () => ({ body: { ...held, status: 3 } });
  await expect(getMine.execute()).rejects.toThrow();
});

test('an application goes out in parts, and a lost answer is looked up', async () => {
  const { submitCompanyApplicationUseCase: submit } = create();
  server.answer = ({ method }) => (method === 'POST' ? { status: 500 } : { body: held });
  expect(await submit.execute(draft)).toMatchObject({ id: '1', status: 'pending' });

  const { body, headers } = server.requests[0]!;
  const form = await new Response(body, { headers: { 'content-type': headers['content-type']! } }).formData();
  const expected = {
    name: ['Salón Aurora'],
    description: ['Cortes'],
    categoryIds: ['a', 'b'],
    latitude: ['4.6'],
    longitude: ['-74.1'],
    contactWhatsApp: ['573001112233'],
    instagram: ['aurora'],
    address: ['Calle 45 # 12-34'],
    files: [expect.objectContaining({ name: 'photo.png', type: 'image/png' })],
  };
  expect(Object.fromEntries(Object.keys(expected).map((name) => [name, form.getAll(name)]))).toEqual(
    expected,
  );
});

test('one that was approved can’t be sent again, and is told from other refusals', async () => {
  const { submitCompanyApplicationUseCase: submit } = create();
  server.answer = () => ({ status: 409, body: { code: 'APPLICATION_ALREADY_APPROVED' } });
  await expect(submit.execute(draft)).rejects.toThrow('CompanyApplicationAlreadyApproved');
  server.answer = () => ({ status: 409, body: { code: 'X' } });
  await expect(submit.execute(draft)).rejects.toMatchObject({ name: 'HttpError', code: 'X' });
});
