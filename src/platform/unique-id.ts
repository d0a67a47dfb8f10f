import { getRandomBytes } from 'expo-crypto';

/** Browsers keep their own `randomUUID` to secure addresses, which the app on a local network is not. */
export function uniqueId(): string {
  return Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
