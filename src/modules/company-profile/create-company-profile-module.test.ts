import { HttpClient } from '#/core/http/http-client';
import { loopbackServer } from '#/testing/loopback-server';

import { createCompanyProfileModule } from './create-company-profile-module';

const STAFF_TOKEN = `staff.${btoa(JSON.stringify({ companyId: 'c1' }))}.signature`;

const server = loopbackServer();
let companies: ReturnType<typeof createCompanyProfileModule>;

beforeAll(() => {
  const clientOf = (token: string) => new HttpClient(server.url, { getValidAccessToken: async () => token });
  companies = createCompanyProfileModule({
    httpClient: clientOf('consumer'),
    staffHttpClient: clientOf(STAFF_TOKEN),
  });
});

const lumen = {
  id: 'c1',
  name: 'Lumen',
  slug: 'lumen / norte',
  description: '',
  profilePhotoBlobId: null,
  followerCount: 1,
};

test('of an older server, a company is public and can’t be booked; an unknown follow status is no answer', async () => {
  server.answer = () => ({ body: { ...lumen, extra: 1 } });
  const profile = await companies.getCompanyProfileUseCase.execute(lumen.slug);
  expect(server.requests[0]?.url).toBe('/api/companies/lumen%20%2F%20norte/profile');
  expect(profile).toEqual({
    ...lumen,
    contactWhatsApp: null,
    canTakeBookings: false,
    whatsAppMessage: null,
    address: null,
    isPrivate: false,
    canViewPosts: true,
    followStatus: 'none',
  });

  server.answer = () => ({ body: { ...lumen, followStatus: 'blocked' } });
  await expect(companies.getCompanyProfileUseCase.execute(lumen.slug)).rejects.toThrow();
});

test('staff read the company’s posts as such, and every post carries the company', async () => {
  server.answer = () => ({ body: lumen });
  const profile = await companies.getCompanyProfileUseCase.execute('lumen');
  const post = { id: 'p1', caption: null, createdAt: 't1', likeCount: 0, images: [], hidden: true };
  const nextCursor = { createdAt: 't1', id: 'p1' };
  server.answer = () => ({ body: { posts: [post], nextCursor } });

  const page = await companies.getCompanyPostsUseCase.execute(profile, null, 'tagged', true);
  await companies.getCompanyPostsUseCase.execute(profile, page.nextCursor, 'posts', false);

  expect(page).toMatchObject({
    posts: [{ id: 'p1', companyId: 'c1', companyName: 'Lumen', hidden: true, likedByMe: false }],
    nextCursor,
  });
  expect(server.requests.slice(1).map(({ url, headers }) => [url, headers.authorization])).toEqual([
    ['/api/posts?companyId=c1&permanentOnly=true&tab=tagged', `Bearer ${STAFF_TOKEN}`],
    [
      '/api/posts?companyId=c1&cursorCreatedAt=t1&cursorId=p1&permanentOnly=true&tab=posts',
      'Bearer consumer',
    ],
  ]);
});
