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
    remove: jest.fn(async (token: string, _accessToken: string) => void sent.push(`-${token}`)),
  };
  const start = () => new RegisterPushDeviceUseCase(platform, devices, storage, () => 'es', '1.0.0');
  const register = start();
  const unregister = new UnregisterPushDeviceUseCase(platform, devices, storage, register);
  return { sent, platform, devices, start, register, unregister };
}

const ana = Promise.resolve('ana');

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

  await unregister.execute(ana);
  expect(await marker()).toBeNull();
  await register.execute({ askPermission: true });
  expect(sent).toEqual(['+T', '+T', '-T', '+T']);
});

test('a failure is told, and the next call tries again', async () => {
  const { devices, register } = setUp();
  devices.register.mockRejectedValueOnce(new Error('offline'));
  expect(await register.execute({ askPermission: true })).toBe('failed');
  expect(await register.execute({ askPermission: true })).toBe('registered');
});

test('a registration whose answer was lost is removed, too', async () => {
  const { sent, devices, register, unregister } = setUp();
  devices.register.mockImplementationOnce(async () => {
    sent.push('+T');
    throw new Error('offline');
  });
  await register.execute({ askPermission: true });
  await unregister.execute(ana);
  expect(sent).toEqual(['+T', '-T']);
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
  const signOut = unregister.execute(ana);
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
  await unregister.execute(ana);
  expect(await register.execute({ askPermission: true })).toBe('registered');
  giveToken('late');
  expect(await former).toBe('failed');
  expect(sent).toEqual(['+T']);
});

test('the next registration waits for the removal of the former one', async () => {
  const { sent, devices, register, unregister } = setUp();
  await register.execute({ askPermission: true });
  let giveToken = (_accessToken: string) => {};
  void unregister.execute(new Promise((resolve) => (giveToken = resolve)));
  const next = register.execute({ askPermission: true });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(sent).toEqual(['+T']);
  giveToken('refreshed');
  await next;
  expect(sent).toEqual(['+T', '-T', '+T']);
  expect(devices.remove).toHaveBeenCalledWith('T', 'refreshed');
});

test('when the server cannot be told of the sign-out, the device gives its token up, if need be later', async () => {
  const { platform, devices, register, unregister } = setUp();
  await register.execute({ askPermission: true });
  devices.remove.mockRejectedValueOnce(new Error('offline'));
  platform.invalidateToken.mockRejectedValueOnce(new Error('offline'));
  await unregister.execute(ana);
  expect(await marker()).toBe('T');

  await unregister.execute(Promise.resolve(null));
  expect(platform.invalidateToken).toHaveBeenCalledTimes(2);
  expect(devices.remove).toHaveBeenCalledTimes(1);
  expect(await marker()).toBeNull();
});
