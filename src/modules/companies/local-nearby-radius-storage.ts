import type { KeyValueStorage } from '#/platform/key-value-storage';

const KEY = 'quorvane.settings.nearby-radius-km';

export class LocalNearbyRadiusStorage {
  constructor(private readonly storage: KeyValueStorage) {}

  async get(): Promise<number | null> {
    const km = Number((await this.storage.getItem(KEY)) ?? NaN);
    return Number.isFinite(km) ? km : null;
  }

  set(km: number): Promise<void> {
    return this.storage.setItem(KEY, String(km));
  }
}
