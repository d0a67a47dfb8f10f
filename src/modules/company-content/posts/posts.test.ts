import { HttpClient } from '#/core/http/http-client';
import { createCompanyContentModule } from '#/modules/company-content/create-company-content-module';
import { loopbackServer } from '#/testing/loopback-server';

import { NoCategorySelectedError, NoPhotosError, NoServiceSelectedError, TooManyPhotosError } from './errors';

const server = loopbackServer();
const token = `.${btoa(JSON.stringify({ companyId: 'salon' }))}.`;
const content = () => {
  const http = new HttpClient(server.url, { getValidAccessToken: async () => token });
  return createCompanyContentModule({ httpClient: http, staffHttpClient: http });
};

const photo = { uri: 'file:///a.jpg', fileName: 'a.jpg', mimeType: 'image/jpeg' };
const post = {
  caption: null,
  categoryIds: ['hair'],
  photos: [photo],
  asArtist: false,
  serviceId: null,
  showAddress: false,
};

test.each([
  [{ categoryIds: [], photos: [] }, NoCategorySelectedError],
  [{ photos: [] }, NoPhotosError],
  [{ photos: [photo, photo, photo, photo], asArtist: true }, TooManyPhotosError],
  [{ asArtist: true, serviceId: '' }, NoServiceSelectedError],
])('a post with %j is not sent', async (details, problem) => {
  await expect(content().createPostUseCase.execute('salon', { ...post, ...details })).rejects.toThrow(
    problem,
  );
  expect(server.requests).toEqual([]);
});

test('figures are asked for once for each post, a hundred at a time', async () => {
  server.answer = ({ url }) => ({
    body: new URL(url, server.url).searchParams
      .getAll('postIds')
      .map((postId) => ({ postId, likes: 1, saves: 0, views: 2, viewers: 1 })),
  });
  const { getPostMetricsUseCase } = content();
  const ids = Array.from({ length: 250 }, (_, index) => `${index}`);
  const figures = await getPostMetricsUseCase.execute('salon', [...ids, ...ids]);
  expect([...figures.keys()]).toEqual(ids);
  const asked = server.requests.map(({ url }) => new URL(url, server.url).searchParams.getAll('postIds'));
  expect(asked).toEqual([ids.slice(0, 100), ids.slice(100, 200), ids.slice(200)]);

  await getPostMetricsUseCase.execute('salon', []);
  expect(server.requests).toHaveLength(3);
});
