type KeyValues = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

const held = new Map<string, string>();
const untilReload: KeyValues = {
  getItem: (key) => held.get(key) ?? null,
  setItem: (key, value) => void held.set(key, value),
  removeItem: (key) => void held.delete(key),
};

/** A browser that is set to let sites store nothing fails already when it is asked for its storage. */
export function browserStorage(name: 'localStorage' | 'sessionStorage'): KeyValues {
  try {
    return window[name];
  } catch {
    return untilReload;
  }
}
