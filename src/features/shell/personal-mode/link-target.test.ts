import { linkTarget } from './link-target';

test.each([
  ['/citas', '/citas', ['(app)', '(tabs)', '(citas)', 'citas'], {}],
  [
    '/company/studio-x/posts?postId=p1',
    '/company/studio-x/posts',
    ['(app)', '(tabs)', '(home)', 'company', '[slug]', 'posts'],
    { slug: 'studio-x', postId: 'p1' },
  ],
  [
    '/notes/a/b?tag=x+y&tag=%26&page=2',
    '/notes/a/b',
    ['notes', '[...path]'],
    { path: ['a', 'b'], tag: ['x y', '&'], page: '2', gone: undefined },
  ],
])('%s', (target, pathname, segments, params) => {
  expect(linkTarget(pathname, segments, params)).toBe(target);
});
