import { createOtaController, type OtaUpdates } from './ota-controller';

const LONG = 10 * 60 * 1000;

function updatesWith(changes: Partial<OtaUpdates>): OtaUpdates {
  return {
    isEnabled: true,
    checkForUpdate: async () => ({ isAvailable: true }),
    fetchUpdate: async () => ({ isNew: true }),
    reload: async () => {},
    ...changes,
  };
}

test('an update is fetched on one return and started on a later one, until that works', async () => {
  const reload = jest.fn(async () => {}).mockRejectedValueOnce(new Error('not now'));
  const onError = jest.fn();
  const controller = createOtaController(updatesWith({ reload }), onError);

  const first = controller.onForeground(LONG);
  expect(await controller.onForeground(LONG)).toBe('busy');
  expect(await first).toBe('downloaded');
  expect(reload).not.toHaveBeenCalled();

  expect(await controller.onForeground(LONG)).toBe('error');
  expect(onError).toHaveBeenCalledTimes(1);
  expect(await controller.onForeground(LONG)).toBe('reloading');
});

test.each<[string, Partial<OtaUpdates>]>([
  ['disabled', { isEnabled: false }],
  ['up-to-date', { checkForUpdate: async () => ({ isAvailable: false }) }],
  ['up-to-date', { fetchUpdate: async () => ({ isNew: false }) }],
  ['error', { checkForUpdate: () => Promise.reject(new Error('offline')) }],
])('without a new update: %s', async (result, changes) => {
  const reload = jest.fn(async () => {});
  const controller = createOtaController(updatesWith({ ...changes, reload }));
  expect(await controller.onForeground(LONG)).toBe(result);
  expect(await controller.onForeground(LONG)).toBe(result);
  expect(reload).not.toHaveBeenCalled();
});
