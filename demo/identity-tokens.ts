import { createPublicKey, type JsonWebKey, verify } from 'node:crypto';

import { z } from 'zod';

import app from '../app.json';

import { ApiError } from './api-error';

const PROVIDERS = {
  google: {
    issuer: 'https://accounts.google.com',
    keys: 'https://www.googleapis.com/oauth2/v3/certs',
    audience: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID,
  },
  apple: {
    issuer: 'https://appleid.apple.com',
    keys: 'https://appleid.apple.com/auth/keys',
    audience: app.expo.ios.bundleIdentifier,
  },
};

const Claims = z.object({ iss: z.string(), aud: z.string(), exp: z.number(), email: z.email() });

/** Gives the address of whoever signed in with Google or Apple, whose keys tell whether the token is theirs. */
export async function emailOf(provider: keyof typeof PROVIDERS, token: string): Promise<string> {
  const { issuer, keys, audience } = PROVIDERS[provider];
  const [header = '', payload = '', signature = ''] = token.split('.');
  const parse = (part: string) => JSON.parse(Buffer.from(part, 'base64url').toString());
  try {
    const published = (await (await fetch(keys)).json()) as { keys: (JsonWebKey & { kid: string })[] };
    const key = published.keys.find(({ kid }) => kid === parse(header).kid)!;
    const isGenuine = verify(
      'RSA-SHA256',
      Buffer.from(`${header}.${payload}`),
      createPublicKey({ key, format: 'jwk' }),
      Buffer.from(signature, 'base64url'),
    );
    const { iss, aud, exp, email } = Claims.parse(parse(payload));
    if (isGenuine && iss === issuer && aud === audience && exp * 1000 > Date.now()) return email;
  } catch {
    // Not a token, or nobody there to ask.
  }
  throw new ApiError(400, 'TOKEN_INVALID');
}
