import type { Infrastructure } from '#/core/infrastructure';
import { appVersion } from '#/platform/app-info';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';
import { pushPlatform } from '#/platform/push-notifications';

import { HttpPushDeviceRepository } from './http-push-device-repository';
import { RegisterPushDeviceUseCase } from './register-push-device-use-case';
import { UnregisterPushDeviceUseCase } from './unregister-push-device-use-case';

export function createPushModule({
  httpClient,
  appLanguage,
}: Pick<Infrastructure, 'httpClient' | 'appLanguage'>) {
  const devices = new HttpPushDeviceRepository(httpClient);
  const storage = new AsyncStorageLocalStorage();
  const registerPushDeviceUseCase = new RegisterPushDeviceUseCase(
    pushPlatform,
    devices,
    storage,
    appLanguage,
    appVersion,
  );
  return {
    registerPushDeviceUseCase,
    unregisterPushDeviceUseCase: new UnregisterPushDeviceUseCase(
      pushPlatform,
      devices,
      storage,
      registerPushDeviceUseCase,
    ),
  };
}
