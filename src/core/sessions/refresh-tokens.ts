import { z } from 'zod';

import { fetchWithTimeout, type HttpAnswer, SESSION_TIMEOUT_MS } from '#/core/http/fetch-with-timeout';

const tokensSchema = z.object({ accessToken: z.string(), refreshToken: z.string() });

export type Tokens = z.infer<typeof tokensSchema>;

/** The refresh got no usable answer: whether the session still holds is not known. */
export class SessionRefreshUnreachableError extends Error {
  override readonly name = 'SessionRefreshUnreachableError';

  constructor(detail: string) {
    super(`No se pudo refrescar la sesión: ${detail}`);
  }
}

/** Gives the new tokens, or null when the server refuses the old one. */
export async function refreshTokens(address: string, refreshToken: string): Promise<Tokens | null> {
  const { status, text } = await postRefreshToken(address, refreshToken).catch((error) => {
    throw new SessionRefreshUnreachableError(messageOf(error, 'error de red'));
  });
  if (isRefreshRejection(status)) return null;
  if (status < 200 || status > 299) throw new SessionRefreshUnreachableError(`HTTP ${status}`);
  const tokens = tokensSchema.safeParse(parse(text));
  if (!tokens.success) throw new SessionRefreshUnreachableError('respuesta sin tokens');
  return tokens.data;
}

/** Refreshing and signing out need no other proof than the refresh token itself. */
export function postRefreshToken(address: string, refreshToken: string): Promise<HttpAnswer> {
  const headers = { 'Content-Type': 'application/json' };
  return fetchWithTimeout(
    address,
    { method: 'POST', headers, body: JSON.stringify({ refreshToken }) },
    SESSION_TIMEOUT_MS,
  );
}

function isRefreshRejection(status: number): boolean {
  return [400, 401, 403].includes(status);
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new SessionRefreshUnreachableError(messageOf(error, 'respuesta ilegible'));
  }
}

function messageOf(error: unknown, fallback: string): string {
  return (error instanceof Error && error.message) || fallback;
}
