import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

import { PUSH_TOKEN_STORAGE_KEY, RegisterPushDeviceUseCase } from './register-push-device-use-case';
import { UnregisterPushDeviceUseCase } from './unregister-push-device-use-case';

const storage = new AsyncStorageLocalStorage();
const marker = () => storage.getItem(PUSH_TOKEN_STORAGE_KEY);

/** A device whose server notes what it is told. */
function setUp(status = 'granted', canAskAgain = true) {
  const sent: string[] = [];
  const platform = {
    ensureChannel: jest.fn(async () => {}),
    getPermission: jest.fn(async () => ({ status, canAskAgain })),
    requestPermission: jest.fn(async () => ({ status: 'granted', canAskAgain })),
    getToken: jest.fn(async () => 'T'),
    invalidateToken: jest.fn(async () => {}),
  };
  const devices = {
    register: jest.fn(async ({ token }: { token: string }) => void sent.push(`+${token}`)),
    remove: jest.fn(async (token: string) => void sent.push(`-${token}`)),
  };
  const start = () => new RegisterPushDeviceUseCase(platform, devices, storage, () => 'es', '1.0.0');
  const register = start();
  const unregister = new UnregisterPushDeviceUseCase(platform, devices, storage, register);
  return { sent, platform, devices, start, register, unregister };
}

beforeEach(() => storage.removeItem(PUSH_TOKEN_STORAGE_KEY));

test.each([
  ['granted', true, true, 'registered', 0],
  ['denied', true, true, 'registered', 1],
  ['denied', true, false, 'denied', 0],
  ['denied', false, true, 'denied', 0],
])(
  'permission %s, may ask %s, should ask %s: %s',
  async (status, canAskAgain, askPermission, result, prompts) => {
    const { platform, register } = setUp(status, canAskAgain);
    expect(await register.execute({ askPermission })).toBe(result);
    expect(platform.requestPermission).toHaveBeenCalledTimes(prompts);
  },
);

test('the token is sent once in each run of the app, and again after a sign-out', async () => {
  const { sent, devices, start, register, unregister } = setUp();
  await Promise.all([register.execute({ askPermission: true }), register.execute({ askPermission: false })]);
  await register.execute({ askPermission: true });
  expect(devices.register.mock.calls).toEqual([
    [{ token: 'T', platform: 'android', locale: 'es', appVersion: '1.0.0' }],
  ]);

  await start().execute({ askPermission: true });
  expect(sent).toEqual(['+T', '+T']);

  await unregister.execute();
  expect(await marker()).toBeNull();
  await register.execute({ askPermission: true });
  expect(sent).toEqual(['+T', '+T', '-T', '+T']);
});

test('a failure is told, changes nothing, and the next call tries again', async () => {
  const { devices, register } = setUp();
  devices.register.mockRejectedValueOnce(new Error('offline'));
  expect(await register.execute({ askPermission: true })).toBe('failed');
  expect(await marker()).toBeNull();
  expect(await register.execute({ askPermission: true })).toBe('registered');
});

test('a sign-out removes the registration that was still being sent', async () => {
  const { sent, devices, register, unregister } = setUp();
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => (arrive = resolve));
  const isSending = new Promise<void>((resolve) =>
    devices.register.mockImplementationOnce(async () => {
      resolve();
      await arrival;
      sent.push('+T');
    }),
  );
  void register.execute({ askPermission: true });
  await isSending;
  const signOut = unregister.execute();
  arrive();
  await signOut;
  expect(sent).toEqual(['+T', '-T']);
  expect(await marker()).toBeNull();
});

test('a token that comes after the sign-out is not sent, and the next user need not wait for it', async () => {
  const { sent, platform, register, unregister } = setUp();
  let giveToken = (_token: string) => {};
  platform.getToken.mockImplementationOnce(() => new Promise((resolve) => (giveToken = resolve)));
  const former = register.execute({ askPermission: true });
  await unregister.execute();
  expect(await register.execute({ askPermission: true })).toBe('registered');
  giveToken('late');
  expect(await former).toBe('failed');
  expect(sent).toEqual(['+T']);
});

test('when the server cannot be told of the sign-out, the device gives its token up, and nobody waits for that', async () => {
  const { platform, devices, register, unregister } = setUp();
  await register.execute({ askPermission: true });
  devices.remove.mockRejectedValueOnce(new Error('offline'));
  platform.invalidateToken.mockReturnValueOnce(new Promise(() => {}));
  await unregister.execute();
  expect(platform.invalidateToken).toHaveBeenCalledTimes(1);
  expect(await marker()).toBeNull();
});
