import { loopbackServer } from '#/testing/loopback-server';

import { abortInFlightReads, fetchWithTimeout } from './fetch-with-timeout';

const server = loopbackServer();

test('the limit holds until the whole answer was read', async () => {
  server.answer = () => ({ body: '{"half":', stalls: true });
  await expect(fetchWithTimeout(server.url, { method: 'POST' }, 100)).rejects.toMatchObject({
    name: 'RequestTimeoutError',
    message: `${server.url} -> sin respuesta en 100 ms`,
  });
});

test('only reads are aborted, also while their text is still coming', async () => {
  let answerWrite = () => {};
  server.answer = ({ method }) => {
    if (method === 'GET') return { body: 'half', stalls: true };
    return new Promise((resolve) => {
      answerWrite = () => resolve({ body: 'written' });
    });
  };
  const read = fetchWithTimeout(server.url);
  const write = fetchWithTimeout(server.url, { method: 'POST' });
  while (server.requests.length < 2) await new Promise(setImmediate);

  abortInFlightReads();
  await expect(read).rejects.toMatchObject({ name: 'AbortError' });
  answerWrite();
  expect(await write).toMatchObject({ status: 200, text: 'written' });
});
