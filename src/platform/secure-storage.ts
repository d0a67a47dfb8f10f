import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import { reportError } from './crash-reports';
import { AsyncStorageLocalStorage, type KeyValueStorage } from './key-value-storage';

/** All that is ever kept here: the phone doesn't tell. */
const KEYS = [
  'quorvane.auth.session',
  'quorvane.company-auth.session',
  'quorvane.accounts.active-company-id',
] as const;

export type SecureKey = (typeof KEYS)[number];

/** Goes with the app when it is deleted. */
const INSTALLATION_KEY = 'quorvane.installed';

let emptied: Promise<void> | undefined;

/** Secrets by key, in the phone's own protected store. */
export class SecureStorage implements KeyValueStorage {
  async getItem(key: SecureKey): Promise<string | null> {
    await emptyOnceInstalled();
    return getItemAsync(key);
  }

  async setItem(key: SecureKey, value: string): Promise<void> {
    await emptyOnceInstalled();
    await setItemAsync(key, value);
  }

  async removeItem(key: SecureKey): Promise<void> {
    await emptyOnceInstalled();
    await deleteItemAsync(key);
  }
}

function emptyOnceInstalled(): Promise<void> {
  return (emptied ??= emptyIfJustInstalled().catch(reportError));
}

/** An iPhone's keychain outlives the app, and would sign in whoever had it before, perhaps on another's phone. */
async function emptyIfJustInstalled(): Promise<void> {
  const marks = new AsyncStorageLocalStorage();
  // One that can't be read throws, and so signs nobody out.
  if (await marks.getItem(INSTALLATION_KEY)) return;
  await Promise.all(KEYS.map((key) => deleteItemAsync(key)));
  await marks.setItem(INSTALLATION_KEY, 'yes');
}
