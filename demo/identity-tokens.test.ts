import { generateKeyPairSync, sign } from 'node:crypto';

import { emailOf } from './identity-tokens';

const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
const GOOD = { iss: 'https://appleid.apple.com', aud: 'app.quorvane', exp: 4e9, email: 'ana@example.com' };

function tokenWith(claims: object, key = privateKey): string {
  const content = [{ kid: 'k1' }, { ...GOOD, ...claims }]
    .map((part) => Buffer.from(JSON.stringify(part)).toString('base64url'))
    .join('.');
  return `${content}.${sign('RSA-SHA256', Buffer.from(content), key).toString('base64url')}`;
}

beforeAll(() => {
  const keys = [{ ...publicKey.export({ format: 'jwk' }), kid: 'k1' }];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ keys }));
});

test('only a token that Apple made for this app, and lately, signs its owner in', async () => {
  await expect(emailOf('apple', tokenWith({}))).resolves.toBe('ana@example.com');
  const stranger = generateKeyPairSync('rsa', { modulusLength: 2048 }).privateKey;
  for (const token of [
    'no token',
    tokenWith({}, stranger),
    tokenWith({ aud: 'another.app' }),
    tokenWith({ iss: 'https://accounts.google.com' }),
    tokenWith({ exp: Date.now() / 1000 - 1 }),
  ]) {
    await expect(emailOf('apple', token)).rejects.toMatchObject({ code: 'TOKEN_INVALID' });
  }
});
