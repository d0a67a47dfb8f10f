import { localDataGeneration } from '#/core/data-generation';
import { decodeJwtPayload } from '#/core/sessions/jwt';
import { countServerChange } from '#/core/server-changes';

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
  scope: () => string;
}

interface TokenSource {
  getValidAccessToken(): Promise<string | null>;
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
    // First, because it may refresh the session, which the cache's scope is read from.
    const token = await this.token(options);
    const address = this.address(path, options);
    const headers = this.identityHeaders(token);
    headers.set('Content-Type', 'application/json');
    for (const [name, value] of Object.entries(options.headers ?? {})) headers.set(name, value);

    const cache = method === 'GET' && options.verify ? this.cache : null;
    const key = cache ? this.cacheKey(cache, address, options) : '';
    const stored = cache && (await cache.store.get(key).catch(() => null));
    if (stored) headers.set('If-None-Match', stored.etag);

    const answer = await fetchWithTimeout(address, { method, headers, body: JSON.stringify(body) }).finally(
      () => {
        // The server may have done what it could not answer.
        if (method !== 'GET' && !options.reads) countServerChange();
      },
    );
    if (stored && answer.status === 304) {
      return this.result(method, path, { status: 200, text: stored.body }, options, token);
    }
    const result = this.result(method, path, answer, options, token);
    const etag = answer.headers.get('etag');
    if (cache && answer.status === 200 && etag) {
      await cache.store.put(key, { etag, body: answer.text }, generation).catch(() => {});
    }
    return result;
  }

  private async upload(path: string, form: FormData, options: RequestOptions = {}): Promise<unknown> {
    const token = await this.token(options);
    // Without a content type of ours, the platform writes the one that names the form's boundary.
    const init = { method: 'POST', headers: this.identityHeaders(token), body: form };
    const answer = await fetchWithTimeout(this.address(path, options), init, UPLOAD_TIMEOUT_MS)
      .catch((cause) => {
        const problem = cause instanceof RequestTimeoutError ? 'timeout' : 'network error';
        throw new Error(`POST ${path} -> ${problem}`, { cause });
      })
      .finally(countServerChange);
    return this.result('POST', path, answer, options, token);
  }

  private async token({ authenticated, accessToken, companyId }: RequestOptions): Promise<string | null> {
    if (authenticated === false) return null;
    if (accessToken !== undefined) return accessToken;
    const token = await this.session.getValidAccessToken();
    // Without a token it goes out all the same: the server's refusal has the session opened anew.
    if (token && companyId !== undefined && decodeJwtPayload(token)?.companyId !== companyId) {
      throw new Error('La sesión es de otra empresa.');
    }
    return token;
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

  private cacheKey(cache: HttpCacheBinding, address: string, options: RequestOptions): string {
    const scope = options.authenticated === false ? 'public' : cache.scope();
    return `${scope}|${this.language() ?? ''}|${address}`;
  }

  private result(
    method: string,
    path: string,
    { status, text }: Pick<HttpAnswer, 'status' | 'text'>,
    options: RequestOptions,
    token: string | null,
  ): unknown {
    if (status >= 200 && status <= 299) {
      return status === 204 || text === '' ? undefined : JSON.parse(text);
    }
    const error = errorOf(method, path, status, text);
    // A 401 with a code refuses what was asked; only one without rejects the session.
    const keepsSession =
      options.authenticated === false || options.accessToken !== undefined || options.keepsSessionOn401;
    if (status === 401 && error.code === null && !keepsSession) this.onSessionRejected(token);
    throw error;
  }
}

function errorOf(method: string, path: string, status: number, text: string): HttpError {
  const body = jsonOrNull(text);
  const details = memberOf(body, 'error') ?? body;
  const code = memberOf(details, 'code');
  const wait = memberOf(details, 'retryAfterSeconds');
  return new HttpError(
    status,
    typeof code === 'string' ? code : null,
    `${method} ${path} -> ${status}`,
    typeof wait === 'number' ? wait : null,
  );
}

function memberOf(value: unknown, name: string): unknown {
  return (value as Record<string, unknown> | null)?.[name];
}
