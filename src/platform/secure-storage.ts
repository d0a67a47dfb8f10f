import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { KeyValueStorage } from './key-value-storage';

/** Secrets by key, in the phone's own protected store. Keys may hold letters, digits, ".", "-" and "_". */
export class SecureStorage implements KeyValueStorage {
  getItem(key: string): Promise<string | null> {
    return getItemAsync(key);
  }

  setItem(key: string, value: string): Promise<void> {
    return setItemAsync(key, value);
  }

  removeItem(key: string): Promise<void> {
    return deleteItemAsync(key);
  }
}
