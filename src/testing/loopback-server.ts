import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';

interface ReceivedRequest {
  method: string;
  /** Path and query. */
  url: string;
  headers: IncomingHttpHeaders;
  body: string;
}

interface Reply {
  status?: number;
  headers?: Record<string, string>;
  /** Sent as it is when it is a text, else as JSON. */
  body?: unknown;
  /** Never ends the answer. */
  stalls?: boolean;
}

/**
 * A real server on this computer for the tests of one file. It answers as its `answer` says and keeps what it
 * received in each test.
 */
export function loopbackServer() {
  const state = {
    url: '',
    requests: [] as ReceivedRequest[],
    answer: (_request: ReceivedRequest): Reply | Promise<Reply> => ({}),
  };
  const server = createServer(async (incoming, response) => {
    const { method = '', url = '', headers } = incoming;
    let body = '';
    for await (const chunk of incoming.setEncoding('utf8')) body += chunk;
    const request = { method, url, headers, body };
    state.requests.push(request);
    const reply = await state.answer(request);
    response.writeHead(reply.status ?? 200, reply.headers);
    if (reply.body !== undefined) {
      response.write(typeof reply.body === 'string' ? reply.body : JSON.stringify(reply.body));
    }
    if (!reply.stalls) response.end();
  });
  beforeAll(async () => {
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    state.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  });
  beforeEach(() => {
    state.requests = [];
  });
  afterAll(() => {
    server.closeAllConnections();
    server.close();
  });
  return state;
}
