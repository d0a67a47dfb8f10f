import { HttpClient } from '#/core/http/http-client';
import { NewRecordInDoubtError } from '#/core/query/save-new-record';
import {
  createCompanyContentModule,
  DescriptionTooLongError,
  EmptyDescriptionError,
  InvalidAddressError,
  InvalidLocationError,
  InvalidWhatsAppNumberError,
  NoCategorySelectedError,
  NoPhotosError,
  NoServiceSelectedError,
  TooManyPhotosError,
} from '#/modules/company-content';
import { createCompanyProfileModule } from '#/modules/company-profile';

import { createDemoServer, type DemoServer } from './server';

jest.mock('#/platform/form-file', () => jest.requireActual('#/platform/form-file.web'));

const NORTE = 'estudio-norte';
const PUBLISH = 'POST /api/admin/posts';
const photo = { uri: 'data:image/jpeg,seen', fileName: 'photo-1-0.jpg', mimeType: 'image/jpeg' };
const post = {
  caption: '50% off #hoy & más\n¿Vienes?',
  categoryIds: ['cabello', 'unas'],
  photos: [photo, photo],
  asArtist: false,
  serviceId: 'corte',
  showAddress: true,
};
const story = { photo, categoryIds: ['cabello'], asArtist: true, serviceId: 'corte' };

let server: DemoServer;
let address: string;
let luis: ReturnType<typeof actAs>;

beforeEach(async () => {
  server = await createDemoServer();
  address = await server.listen();
  luis = actAs('luis');
});
afterEach(() => server.close());

function clientOf(identity: 'client' | 'staff', personId: string) {
  const companyId = identity === 'staff' ? NORTE : undefined;
  const { accessToken } = server.sessions.start(identity, { sub: personId, companyId });
  return new HttpClient(address, { getValidAccessToken: async () => accessToken });
}

function actAs(personId: string) {
  return createCompanyContentModule({
    httpClient: clientOf('client', personId),
    staffHttpClient: clientOf('staff', personId),
  });
}

/** The company's page as a consumer sees it. */
function profile() {
  const ana = clientOf('client', 'ana');
  return createCompanyProfileModule({
    httpClient: ana,
    staffHttpClient: ana,
  }).getCompanyProfileUseCase.execute(NORTE);
}

const published = () => server.world.posts.filter(({ images }) => images[0]?.photoBlobId.length === 36);

test('what is published is there with its photos, once, though the answer is lost', async () => {
  server.when(PUBLISH, { isLost: true, times: 1 });
  const { id } = await luis.createPostUseCase.execute(NORTE, post);
  server.when(PUBLISH, { isLost: true, times: 1 });
  await luis.createStoryUseCase.execute(NORTE, { ...story, asArtist: false });
  expect(published()).toMatchObject([
    {
      id,
      caption: expect.stringMatching(/^50% off #hoy & más\r?\n/),
      categoryIds: post.categoryIds,
      serviceId: null,
      showsAddress: true,
    },
    { caption: null, serviceId: null, showsAddress: false, expiresAt: expect.any(String) },
  ]);
  const [image] = published()[0]!.images;
  const picture = await fetch(`${address}/api/posts/images/${image!.id}/photo?v=${image!.photoBlobId}`);
  expect(await picture.text()).toBe('seen');

  // The same words again are another post.
  await luis.createPostUseCase.execute(NORTE, post);
  expect(published()).toHaveLength(3);
}, 15_000);

test('a post of which nobody knew whether it was published is found by the next try', async () => {
  server.when(PUBLISH, { isLost: true, times: 1 });
  const firstTry = luis.createPostUseCase.execute(NORTE, post).catch((reason: unknown) => reason);
  while (server.received(PUBLISH).length === 0) await new Promise((resolve) => setTimeout(resolve, 10));
  server.goAway();
  const error = await firstTry;
  server.comeBack();
  expect(error).toBeInstanceOf(NewRecordInDoubtError);
  const { otherIds } = error as NewRecordInDoubtError;
  await luis.createPostUseCase.execute(NORTE, { ...post, otherIds });
  expect(published()).toHaveLength(1);
}, 15_000);

test('an artist publishes as such, and changes only the own posts', async () => {
  const marta = actAs('marta');
  await marta.createStoryUseCase.execute(NORTE, story);
  const { id } = await marta.createPostUseCase.execute(NORTE, { ...post, asArtist: true });
  expect(published()).toMatchObject(Array(2).fill({ employeeId: 'marta', serviceId: 'corte' }));

  await marta.updatePostCaptionUseCase.execute(NORTE, id, null);
  expect(published()[1]).toMatchObject({ caption: null });
  const other = server.world.posts.find(({ companyId, employeeId }) => companyId === NORTE && !employeeId)!;
  await expect(marta.updatePostCaptionUseCase.execute(NORTE, other.id, null)).rejects.toThrow('403');
  await expect(luis.updatePostCaptionUseCase.execute(NORTE, `../../posts/${id}`, null)).rejects.toThrow(
    '404',
  );
});

test('nothing that breaks a rule is sent', async () => {
  const { createPostUseCase, createStoryUseCase, ...others } = luis;
  const four = Array(4).fill(photo);
  const refusals: [Promise<unknown>, new () => Error][] = [
    [createPostUseCase.execute(NORTE, { ...post, categoryIds: [], photos: [] }), NoCategorySelectedError],
    [createPostUseCase.execute(NORTE, { ...post, photos: [] }), NoPhotosError],
    [
      createPostUseCase.execute(NORTE, { ...post, photos: four, asArtist: true, serviceId: null }),
      TooManyPhotosError,
    ],
    [createPostUseCase.execute(NORTE, { ...post, asArtist: true, serviceId: '' }), NoServiceSelectedError],
    [createStoryUseCase.execute(NORTE, { ...story, serviceId: null }), NoServiceSelectedError],
    [others.updateCompanyDescriptionUseCase.execute(NORTE, ' \n '), EmptyDescriptionError],
    [others.updateCompanyDescriptionUseCase.execute(NORTE, 'x'.repeat(301)), DescriptionTooLongError],
    [others.updateContactWhatsAppUseCase.execute(NORTE, '1234567'), InvalidWhatsAppNumberError],
    [others.updateCompanyAddressUseCase.execute(NORTE, ' Cra 4 '.slice(0, 4)), InvalidAddressError],
    [
      others.updateCompanyLocationUseCase.execute(NORTE, { latitude: 91, longitude: 0 }),
      InvalidLocationError,
    ],
  ];
  for (const [write, refusal] of refusals) await expect(write).rejects.toBeInstanceOf(refusal);
  expect(server.received()).toEqual([]);
});

test('consumers see what the company says of itself, and no switch is turned but the one meant', async () => {
  await luis.updateCompanyDescriptionUseCase.execute(NORTE, ` ${'x'.repeat(300)}\n`);
  expect(await luis.updateContactWhatsAppUseCase.execute(NORTE, '+57 300-111-2233')).toBe('573001112233');
  await luis.updateCompanyAddressUseCase.execute(NORTE, ' Calle 45\n # 12-34 ');
  await luis.uploadCompanyPhotoUseCase.execute(NORTE, photo);
  expect(await profile()).toMatchObject({
    description: 'x'.repeat(300),
    contactWhatsApp: '573001112233',
    address: 'Calle 45 # 12-34',
    profilePhotoBlobId: expect.stringMatching(/.{36}/),
  });
  expect(await luis.updateContactWhatsAppUseCase.execute(NORTE, ' - ')).toBeNull();

  // A colleague has made it private since the screen was opened.
  server.world.companies[0]!.isPrivate = true;
  await luis.updateCompanyPrivacyUseCase.execute(NORTE, { showAddressInProfile: false });
  expect(await profile()).toMatchObject({ isPrivate: true, address: null, contactWhatsApp: null });

  await luis.updateCompanyLocationUseCase.execute(NORTE, { latitude: 4.6, longitude: -74.1 });
  expect(await luis.getCompanyLocationUseCase.execute(NORTE)).toEqual({ latitude: 4.6, longitude: -74.1 });
});

test('figures are asked for a hundred posts at a time, each once', async () => {
  const ids = Array.from({ length: 250 }, (_, index) => `post-${index}`);
  const own = `${NORTE}-1`;
  server.world.postViews = ['ana', 'ana', 'luis'].map((personId) => ({ personId, id: own, at: '' }));
  Object.assign(
    server.world.posts.find(({ id }) => id === own)!,
    { otherLikes: 0 },
  );
  const metrics = await luis.getPostMetricsUseCase.execute(NORTE, [own, ...ids.slice(1), own, 'last']);
  expect([...metrics]).toEqual([[own, expect.objectContaining({ postId: own, views: 3, viewers: 2 })]]);
  expect(server.received('GET /api/admin/posts/metrics*')).toHaveLength(3);
  await luis.getPostMetricsUseCase.execute(NORTE, []);
  expect(server.received('GET /api/admin/posts/metrics*')).toHaveLength(3);
});
