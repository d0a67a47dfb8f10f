import AsyncStorage from '@react-native-async-storage/async-storage';

const mockKeychain = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeychain.set(key, value),
  deleteItemAsync: async (key: string) => void mockKeychain.delete(key),
}));

/** The storage as the app finds it when it starts. */
function start() {
  let storage!: import('./secure-storage').SecureStorage;
  jest.isolateModules(() => {
    jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
    storage = new (jest.requireActual<typeof import('./secure-storage')>('./secure-storage').SecureStorage)();
  });
  return storage;
}

test('whoever was signed in before the app was installed again is not signed in', async () => {
  mockKeychain.set('quorvane.auth.session', 'former').set('quorvane.company-auth.session', 'former');
  // It couldn't tell whether the app is new: better nobody is signed out.
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('locked'));
  expect(await start().getItem('quorvane.auth.session')).toBe('former');

  const installed = start();
  expect(await installed.getItem('quorvane.auth.session')).toBeNull();
  expect(mockKeychain.size).toBe(0);
  await installed.setItem('quorvane.auth.session', 'own');
  expect(await start().getItem('quorvane.auth.session')).toBe('own');
});
