import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain texts by key, kept on the device and readable by anybody who holds it: nothing secret goes here. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

export class AsyncStorageLocalStorage implements KeyValueStorage {
  getItem(key: string): Promise<string | null> {
    return AsyncStorage.getItem(key);
  }

  setItem(key: string, value: string): Promise<void> {
    return AsyncStorage.setItem(key, value);
  }

  removeItem(key: string): Promise<void> {
    return AsyncStorage.removeItem(key);
  }
}

/** For what concerns whoever is signed in: in a browser, each tab has a sign-in of its own. */
export { AsyncStorageLocalStorage as SignInStorage };
