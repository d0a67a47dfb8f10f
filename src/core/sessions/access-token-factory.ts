import { assertPersonStayed, localDataGeneration } from '#/core/data-generation';

import { decodeJwtPayload } from './jwt';

export interface TokenSource {
  /** Null while there is no session. A token that the server has refused is refreshed, however long it would last. */
  getValidAccessToken(refused?: string): Promise<string | null>;
}

/**
 * Gives the session's token each time that it is called, but only for the person who is signed in now and for the
 * company named: once either has changed, it fails.
 */
export function accessTokenFactory(
  session: TokenSource,
  companyId?: string,
  generation: number = localDataGeneration(),
): (refused?: string) => Promise<string | null> {
  return async (refused) => {
    const token = await session.getValidAccessToken(refused).finally(() => assertPersonStayed(generation));
    // Without a token it goes out all the same: the server's refusal has the session opened anew.
    if (token && companyId !== undefined && decodeJwtPayload(token)?.companyId !== companyId) {
      throw new Error('La sesión es de otra empresa.');
    }
    return token;
  };
}
