import { buildPostShareUrl, pathOfLink } from './share-post';

test.each(['https://quorvane.example', 'https://quorvane.example//'])('a link to a post on %s', (baseUrl) => {
  expect(buildPostShareUrl(baseUrl, { id: 'a/1' })).toBe('https://quorvane.example/p/a%2F1');
});

test('a shared link leads to its post, wherever the share address is', () => {
  const baseUrl = 'https://quorvane.example/salones/';
  expect(pathOfLink(baseUrl, buildPostShareUrl(baseUrl, { id: 'a/1' }))).toBe('/p/a%2F1');
  expect(pathOfLink(baseUrl, 'quorvane:///discover')).toBe('quorvane:///discover');
});
