import { buildPostShareUrl } from './share-post';

test.each(['https://quorvane.example', 'https://quorvane.example//'])('a link to a post on %s', (baseUrl) => {
  expect(buildPostShareUrl(baseUrl, { id: 'a/1' })).toBe('https://quorvane.example/p/a%2F1');
});
