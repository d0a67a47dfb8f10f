import { apiPath } from './api-path';

test('a value from outside stays one segment', () => {
  expect(apiPath`/api/companies/${'a/../b?c=1#d'}/posts/${'é 1'}`).toBe(
    '/api/companies/a%2F..%2Fb%3Fc%3D1%23d/posts/%C3%A9%201',
  );
  for (const id of ['', '.', '..']) expect(() => apiPath`/api/posts/${id}/like`).toThrow();
});
