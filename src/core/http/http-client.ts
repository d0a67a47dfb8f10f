import { assertPersonStayed, localDataGeneration } from '#/core/data-generation';
import { countServerChange } from '#/core/server-changes';
import { accessTokenFactory, type TokenSource } from '#/core/sessions/access-token-factory';

import { fetchWithTimeout, type HttpAnswer, RequestTimeoutError } from './fetch-with-timeout';
import type { SqliteHttpCache } from './http-cache';
import { HttpError } from './http-error';
import { jsonOrNull } from './json-or-null';

const UPLOAD_TIMEOUT_MS = 120_000;

type ParamValue = string | number | boolean;

export interface RequestOptions {
  /** Win over the headers that every request carries. Uploads take none. */
  headers?: Record<string, string>;
  params?: Record<string, ParamValue | readonly ParamValue[] | null | undefined>;
  /** False: sent without a token, whoever is signed in. */
  authenticated?: boolean;
  /** For the last requests of a session that is over: sent with its token, whoever is signed in by now. */
  accessToken?: string;
  /** On a request that is no GET: it changes nothing on the server, as a sync or a search. */
  reads?: boolean;
  /** On a GET: ask only whether the stored answer still holds. */
  verify?: boolean;
  /** For requests whose 401 says that something else than the token was wrong, such as a code that was typed. */
  keepsSessionOn401?: boolean;
  /** The company that a staff request is made for: see `StaffHttpClient`. */
  companyId?: string;
}

export interface HttpCacheBinding {
  store: Pick<SqliteHttpCache, 'get' | 'put'>;
  /** Names whose answers these are. */
  scope: (companyId?: string) => string;
}

/** Requests to one server under one identity. Answers are given as parsed, unchecked JSON. */
export class HttpClient {
  constructor(
    private readonly baseUrl: string,
    private readonly session: TokenSource,
    private readonly language: () => string | null = () => null,
    /** Told when the server rejects the session, with the token that the request carried. */
    private readonly onSessionRejected: (token: string | null) => void = () => {},
    private readonly cache: HttpCacheBinding | null = null,
    /** Told when the server refuses a read to the session's holder. */
    private readonly onReadRefused: () => void = () => {},
  ) {}

  // Not methods, so that the type check tells a staff client, whose options are required, from this one.
  readonly get = (path: string, options?: RequestOptions) => this.request('GET', path, undefined, options);
  readonly post = (path: string, body?: unknown, options?: RequestOptions) =>
    this.request('POST', path, body, options);
  readonly put = (path: string, body?: unknown, options?: RequestOptions) =>
    this.request('PUT', path, body, options);
  readonly patch = (path: string, body?: unknown, options?: RequestOptions) =>
    this.request('PATCH', path, body, options);
  readonly delete = (path: string, options?: RequestOptions) =>
    this.request('DELETE', path, undefined, options);
  readonly postForm = (path: string, form: FormData, options?: RequestOptions) =>
    this.upload(path, form, options);

  private async request(
    method: string,
    path: string,
    body: unknown,
    options: RequestOptions = {},
  ): Promise<unknown> {
    const generation = localDataGeneration();
    const address = this.address(path, options);
    const isRead = method === 'GET' || options.reads;
    const cache = method === 'GET' && options.verify ? this.cache : null;
    const key = cache ? this.cacheKey(cache, address, options) : '';
    const stored = cache && (await cache.store.get(key).catch(() => null));

    const answer = await this.exchange(options, generation, (token) => {
      const headers = this.identityHeaders(token);
      headers.set('Content-Type', 'application/json');
      for (const [name, value] of Object.entries(options.headers ?? {})) headers.set(name, value);
      if (stored) headers.set('If-None-Match', stored.etag);
      return fetchWithTimeout(address, { method, headers, body: JSON.stringify(body) }).finally(() => {
        // The server may have done what it could not answer.
        if (!isRead) countServerChange();
      });
    });
    // A refused write leaves the form as it is, with a note: it would close under people's hands.
    if (isRead && answer.status === 403) this.onReadRefused();
    if (stored && answer.status === 304) return resultOf(method, path, { status: 200, text: stored.body });
    const result = resultOf(method, path, answer);
    const etag = answer.headers.get('etag');
    if (cache && answer.status === 200 && etag) {
      await cache.store.put(key, { etag, body: answer.text }, generation).catch(() => {});
    }
    return result;
  }

  private async upload(path: string, form: FormData, options: RequestOptions = {}): Promise<unknown> {
    const address = this.address(path, options);
    const answer = await this.exchange(options, localDataGeneration(), (token) => {
      // Without a content type of ours, the platform writes the one that names the form's boundary.
      const init = { method: 'POST', headers: this.identityHeaders(token), body: form };
      return fetchWithTimeout(address, init, UPLOAD_TIMEOUT_MS)
        .catch((cause) => {
          const problem = cause instanceof RequestTimeoutError ? 'timeout' : 'network error';
          throw new Error(`POST ${path} -> ${problem}`, { cause });
        })
        .finally(countServerChange);
    });
    return resultOf('POST', path, answer);
  }

  /**
   * Sends a request for the person whom the generation names. Once they have left it isn't sent any more, and whatever
   * came back, an answer or a failure, is nobody's business.
   */
  private async exchange(
    { authenticated, accessToken, companyId, keepsSessionOn401 }: RequestOptions,
    generation: number,
    send: (token: string | null) => Promise<HttpAnswer>,
  ): Promise<HttpAnswer> {
    if (authenticated === false) return send(null);
    if (accessToken !== undefined) return send(accessToken);

    const validToken = accessTokenFactory(this.session, companyId, generation);
    const sendWith = (token: string | null) => send(token).finally(() => assertPersonStayed(generation));
    let token = await validToken();
    let answer = await sendWith(token);
    if (keepsSessionOn401) return answer;
    if (token !== null && rejectsSession(answer)) {
      // The device may have taken an expired token for a good one. Refused means not done: a write may go out again.
      token = await validToken(token);
      if (token !== null) answer = await sendWith(token);
    }
    if (rejectsSession(answer)) this.onSessionRejected(token);
    return answer;
  }

  private identityHeaders(token: string | null): Headers {
    const headers = new Headers();
    const language = this.language();
    if (language) headers.set('Accept-Language', language);
    if (token) headers.set('Authorization', `Bearer ${token}`);
    return headers;
  }

  private address(path: string, { params = {} }: RequestOptions): string {
    const address = new URL(path, this.baseUrl);
    for (const [name, value] of Object.entries(params)) {
      if (value === null || value === undefined) continue;
      if (typeof value === 'object') value.forEach((item) => address.searchParams.append(name, String(item)));
      else address.searchParams.set(name, String(value));
    }
    return address.href;
  }

  private cacheKey(
    cache: HttpCacheBinding,
    address: string,
    { authenticated, companyId }: RequestOptions,
  ): string {
    const scope = authenticated === false ? 'public' : cache.scope(companyId);
    return `${scope}|${this.language() ?? ''}|${address}`;
  }
}

function resultOf(
  method: string,
  path: string,
  { status, text }: Pick<HttpAnswer, 'status' | 'text'>,
): unknown {
  if (status >= 200 && status <= 299) return status === 204 || text === '' ? undefined : JSON.parse(text);
  const { code, retryAfterSeconds } = refusalIn(text);
  throw new HttpError(status, code, `${method} ${path} -> ${status}`, retryAfterSeconds);
}

/** A 401 with a code refuses what was asked; only one without rejects the session. */
function rejectsSession({ status, text }: HttpAnswer): boolean {
  return status === 401 && refusalIn(text).code === null;
}

function refusalIn(text: string): Pick<HttpError, 'code' | 'retryAfterSeconds'> {
  const body = jsonOrNull(text);
  const details = memberOf(body, 'error') ?? body;
  const code = memberOf(details, 'code');
  const wait = memberOf(details, 'retryAfterSeconds');
  return {
    code: typeof code === 'string' ? code : null,
    retryAfterSeconds: typeof wait === 'number' ? wait : null,
  };
}

function memberOf(value: unknown, name: string): unknown {
  return (value as Record<string, unknown> | null)?.[name];
}
