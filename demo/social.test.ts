import { companyWith } from './companies';
import { addMark } from './marks';
import { hoursAgo } from './schedule';
import { createDemoServer, type DemoServer } from './server';

interface Page {
  posts: { id: string; company: { id: string } }[];
  nextCursor: { createdAt: string; id: string } | null;
}
interface Stories {
  groups: { companyId: string; stories: { id: string }[] }[];
}

const PRIVATE = 'casa-ambar';

let server: DemoServer;
let address: string;

beforeEach(async () => {
  server = await createDemoServer();
  address = await server.listen();
});
afterEach(() => server.close());

async function ask<Answer>(method: string, path: string, body?: unknown): Promise<Answer> {
  const { accessToken } = server.sessions.start('client', { sub: 'ana' });
  const answer = await fetch(address + path, {
    method,
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${accessToken}` },
    body: JSON.stringify(body),
  });
  if (!answer.ok) throw new Error(String(answer.status));
  return (answer.status === 204 ? null : await answer.json()) as Answer;
}

const following = (cursor: Page['nextCursor'] = null) =>
  ask<Page>('POST', '/api/posts/following', { categoryId: null, cursor });

test('a feed is read to its end without a gap or a repeat while others post', async () => {
  const { world } = server;
  const followed = new Set(world.followedCompanies.map(({ id }) => id));
  const expected = world.posts
    .filter(({ companyId, expiresAt, isHidden }) => followed.has(companyId) && !expiresAt && !isHidden)
    .filter(({ companyId }) => !world.mutedCompanies.some(({ id }) => id === companyId))
    .map(({ id }) => id);
  const read: string[] = [];
  for (let cursor: Page['nextCursor'] | undefined; cursor !== null;) {
    const page = await following(cursor);
    read.push(...page.posts.map(({ id }) => id));
    cursor = page.nextCursor;
    world.posts.push({ ...world.posts[0]!, id: `new-${read.length}`, createdAt: world.now() });
  }
  expect(read.length).toBeGreaterThan(300);
  expect([...read].sort()).toEqual(expected.sort());
});

test('a private company shows itself to those whom it let in', async () => {
  const { world } = server;
  const profile = () => ask<object>('GET', `/api/companies/${PRIVATE}/profile`);
  const posts = () => ask<Page>('GET', `/api/posts?companyId=${PRIVATE}&permanentOnly=true&tab=posts`);
  const post = world.posts.find(({ companyId, isHidden }) => companyId === PRIVATE && !isHidden)!;
  const everywhere = { categoryId: null, cursor: null, cell: null, radiusKm: 50, query: 'casa ambar' };

  await ask('POST', `/api/companies/${PRIVATE}/follow`);
  expect(await profile()).toMatchObject({ canViewPosts: false, followStatus: 'pending' });
  await expect(posts()).rejects.toThrow('403');
  await expect(ask('GET', `/api/posts/${post.id}`)).rejects.toThrow('404');
  expect(await ask('POST', '/api/posts/discover', everywhere)).toMatchObject({ posts: [], companies: [] });

  addMark(world.followedCompanies, { personId: 'ana', id: PRIVATE, at: world.now() });
  expect(await profile()).toMatchObject({ canViewPosts: true, followStatus: 'accepted' });
  expect((await posts()).posts).not.toEqual([]);
  expect(await ask('GET', `/api/posts/${post.id}`)).toMatchObject({ companyId: PRIVATE });
});

test('what somebody muted or reported, and what has ended, is left out', async () => {
  const { world } = server;
  const shown = async () => {
    const { posts } = await following();
    const { groups } = await ask<Stories>('GET', '/api/posts/stories/following');
    return [...posts, ...groups.flatMap(({ stories }) => stories)].map(({ id }) => id);
  };
  const running = world.posts.find(({ id }) => id === 'estudio-norte-story-1')!;
  const [first = ''] = await shown();
  expect(await shown()).toContain(running.id);

  const report = { reason: 0, details: null };
  await ask('POST', '/api/content-reports', { ...report, postId: first, companyId: null });
  expect(await shown()).not.toContain(first);

  running.expiresAt = hoursAgo(0);
  expect(await shown()).not.toContain(running.id);

  const other = companyWith((await following()).posts[0]!.company.id, world);
  await ask('POST', '/api/content-reports', { ...report, postId: null, companyId: other.id });
  expect((await following()).posts.map(({ company }) => company.id)).not.toContain(other.id);
  const muted = await ask<{ changed: { id: string }[] }>('POST', '/api/companies/muted/sync', {
    since: null,
    cursor: null,
  });
  expect(muted.changed.map(({ id }) => id)).toContain(other.id);
});
