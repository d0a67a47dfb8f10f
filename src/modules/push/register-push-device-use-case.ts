import type { KeyValueStorage } from '#/platform/key-value-storage';
import type { PushPlatform } from '#/platform/push-notifications';

import type { HttpPushDeviceRepository } from './http-push-device-repository';

/** Holds the token that the server may know. */
export const PUSH_TOKEN_STORAGE_KEY = 'push.registered-token';

type RegistrationPlatform = Pick<
  PushPlatform,
  'ensureChannel' | 'getPermission' | 'requestPermission' | 'getToken'
>;
type RegistrationResult = 'registered' | 'denied' | 'failed';

/** Has the notices for the signed-in consumer sent to this device. */
export class RegisterPushDeviceUseCase {
  /** What the server took since the app started. */
  private registeredToken: string | null = null;
  private running: Promise<RegistrationResult> | null = null;
  private sending: Promise<void> | null = null;
  /** Of the registration of whoever was signed in before. */
  private removal: Promise<void> = Promise.resolve();
  private stops = 0;

  constructor(
    private readonly platform: RegistrationPlatform | null,
    private readonly devices: Pick<HttpPushDeviceRepository, 'register'>,
    private readonly storage: KeyValueStorage,
    private readonly language: () => string,
    private readonly appVersion: string | null,
  ) {}

  /** Never fails. One registration runs at a time, and all who ask meanwhile share it. */
  execute({ askPermission }: { askPermission: boolean }): Promise<RegistrationResult> {
    this.running ??= this.run(askPermission);
    return this.running;
  }

  /**
   * Whoever was signed in leaves: nothing more is sent for them. What was on its way arrives before the removal, and
   * the next registration waits for that.
   */
  stop(remove: () => Promise<void>): Promise<void> {
    this.stops += 1;
    this.running = null;
    this.removal = Promise.allSettled([this.removal, this.sending]).then(() => {
      this.registeredToken = null;
      return remove().catch(() => {});
    });
    return this.removal;
  }

  private async run(askPermission: boolean): Promise<RegistrationResult> {
    const { stops } = this;
    try {
      await this.removal;
      const token = await this.tokenIfAllowed(askPermission);
      if (token === null) return 'denied';
      if (token === this.registeredToken) return 'registered';
      if (stops !== this.stops) return 'failed';
      this.sending = this.send(token);
      await this.sending;
      return 'registered';
    } catch {
      return 'failed';
    } finally {
      if (stops === this.stops) this.running = null;
    }
  }

  private async tokenIfAllowed(askPermission: boolean): Promise<string | null> {
    if (!this.platform) return null;
    await this.platform.ensureChannel();
    let permission = await this.platform.getPermission();
    if (permission.status !== 'granted' && askPermission && permission.canAskAgain) {
      permission = await this.platform.requestPermission();
    }
    return permission.status === 'granted' ? this.platform.getToken() : null;
  }

  private async send(token: string): Promise<void> {
    // First, since the server may know the token although its answer is lost.
    await this.storage.setItem(PUSH_TOKEN_STORAGE_KEY, token);
    await this.devices.register({
      token,
      platform: 'android',
      locale: this.language(),
      appVersion: this.appVersion,
    });
    this.registeredToken = token;
  }
}
