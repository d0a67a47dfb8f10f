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

  /** Takes the access token of whoever leaves; null when they have none any more. Only the next registration waits. */
  execute(accessToken: Promise<string | null>): Promise<void> {
    return this.registration.stop(async () => {
      const token = await this.storage.getItem(PUSH_TOKEN_STORAGE_KEY);
      if (token === null) return;
      const access = await accessToken;
      const isRemoved =
        access !== null &&
        (await this.devices.remove(token, access).then(
          () => true,
          () => false,
        ));
      // The server goes on sending, so the device stops listening.
      if (!isRemoved) await this.platform?.invalidateToken();
      await this.storage.removeItem(PUSH_TOKEN_STORAGE_KEY);
    });
  }
}
