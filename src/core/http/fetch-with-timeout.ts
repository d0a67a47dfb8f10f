export const REQUEST_TIMEOUT_MS = 20_000;
/** For refreshing tokens and signing out, which other requests or people wait for. */
export const SESSION_TIMEOUT_MS = 12_000;

export class RequestTimeoutError extends Error {
  override readonly name = 'RequestTimeoutError';

  constructor(address: string, limit: number) {
    super(`${address} -> sin respuesta en ${limit} ms`);
  }
}

export interface HttpAnswer {
  status: number;
  headers: Headers;
  text: string;
}

const readsInFlight = new Set<() => void>();

/** Sends one request and reads its whole answer, both within the limit. */
export async function fetchWithTimeout(
  address: string,
  init: RequestInit = {},
  limit: number = REQUEST_TIMEOUT_MS,
): Promise<HttpAnswer> {
  const controller = new AbortController();
  let stop!: (reason: Error) => void;
  const stopped = new Promise<never>((_, reject) => {
    stop = (reason) => {
      reject(reason);
      controller.abort();
    };
  });
  const abort = () => stop(new DOMException('The request was aborted.', 'AbortError'));
  if ((init.method ?? 'GET').toUpperCase() === 'GET') readsInFlight.add(abort);
  const timer = setTimeout(() => stop(new RequestTimeoutError(address, limit)), limit);
  try {
    // On phones, reading the text of an answer that was cut off or aborted never ends by itself.
    return await Promise.race([exchange(address, { ...init, signal: controller.signal }), stopped]);
  } finally {
    clearTimeout(timer);
    readsInFlight.delete(abort);
  }
}

/**
 * Ends every GET that still waits, each with an `AbortError`. Connections that were open while the app slept are
 * often dead, and their reads would only end at the limit.
 */
export function abortInFlightReads(): void {
  for (const abort of readsInFlight) abort();
  readsInFlight.clear();
}

async function exchange(address: string, init: RequestInit): Promise<HttpAnswer> {
  // What a browser keeps could be read after signing out.
  const response = await fetch(address, { cache: 'no-store', ...init });
  return { status: response.status, headers: response.headers, text: await response.text() };
}
