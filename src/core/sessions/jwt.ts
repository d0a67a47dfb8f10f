import { jsonOrNull } from '#/core/http/json-or-null';

const REFRESH_MARGIN_MS = 60_000;

/** Reads what a token says, without checking its signature: that is the server's business. */
export function decodeJwtPayload(token: string): Record<string, unknown> | null {
  const segment = token.split('.')[1];
  if (segment === undefined) return null;
  try {
    return jsonOrNull(atob(segment.replaceAll('-', '+').replaceAll('_', '/'))) as Record<
      string,
      unknown
    > | null;
  } catch {
    return null;
  }
}

/** In milliseconds since the epoch. */
export function decodeJwtExpiry(token: string): number | null {
  const exp = decodeJwtPayload(token)?.exp;
  return typeof exp === 'number' ? exp * 1000 : null;
}

export function isExpiringSoon(token: string, now: number = Date.now()): boolean {
  const expiry = decodeJwtExpiry(token);
  return expiry === null || expiry - now < REFRESH_MARGIN_MS;
}
