import type { LocalNearbyRadiusStorage } from './local-nearby-radius-storage';
import { InvalidNearbyRadiusError, isValidNearbyRadius } from './nearby-radius';

export class SetNearbyRadiusUseCase {
  constructor(private readonly storage: LocalNearbyRadiusStorage) {}

  async execute(km: number): Promise<void> {
    if (!isValidNearbyRadius(km)) throw new InvalidNearbyRadiusError(km);
    await this.storage.set(km);
  }
}
