import type { KeyValueStorage } from '#/platform/key-value-storage';
import type { PushPlatform } from '#/platform/push-notifications';

import type { HttpPushDeviceRepository } from './http-push-device-repository';
import { PUSH_TOKEN_STORAGE_KEY, type RegisterPushDeviceUseCase } from './register-push-device-use-case';

/** Ends the notices for whoever signs out. */
export class UnregisterPushDeviceUseCase {
  constructor(
    private readonly platform: Pick<PushPlatform, 'invalidateToken'> | null,
    private readonly devices: Pick<HttpPushDeviceRepository, 'remove'>,
    private readonly storage: KeyValueStorage,
    private readonly registration: Pick<RegisterPushDeviceUseCase, 'stop'>,
  ) {}

  async execute(): Promise<void> {
    await this.registration.stop();
    const token = await this.storage.getItem(PUSH_TOKEN_STORAGE_KEY);
    if (token === null) return;
    await this.devices.remove(token).catch(() => {
      // The server goes on sending, so the device stops listening. That may take long: the sign-out doesn't wait.
      void this.platform?.invalidateToken().catch(() => {});
    });
    await this.storage.removeItem(PUSH_TOKEN_STORAGE_KEY);
  }
}
