import { browserStorage } from './browser-storage';
import type { KeyValueStorage } from './key-value-storage';

export { SecureStorage as SignInStorage } from './secure-storage';
export type { KeyValueStorage };

export class AsyncStorageLocalStorage implements KeyValueStorage {
  async getItem(key: string): Promise<string | null> {
    return browserStorage('localStorage').getItem(key);
  }

  async setItem(key: string, value: string): Promise<void> {
    browserStorage('localStorage').setItem(key, value);
  }

  async removeItem(key: string): Promise<void> {
    browserStorage('localStorage').removeItem(key);
  }
}
