import { isMainTab } from './browser-database';
import { browserStorage } from './browser-storage';
import type { KeyValueStorage } from './key-value-storage';

/**
 * The weaker one: a browser has no protected store, so what lies here can be read by every script of the page and by
 * whoever uses the browser. Tabs beside the main one are sign-ins of their own, which end with the tab.
 */
export class SecureStorage implements KeyValueStorage {
  async getItem(key: string): Promise<string | null> {
    return (await tabStorage()).getItem(key);
  }

  async setItem(key: string, value: string): Promise<void> {
    (await tabStorage()).setItem(key, value);
  }

  async removeItem(key: string): Promise<void> {
    (await tabStorage()).removeItem(key);
  }
}

async function tabStorage() {
  return browserStorage((await isMainTab()) ? 'localStorage' : 'sessionStorage');
}
