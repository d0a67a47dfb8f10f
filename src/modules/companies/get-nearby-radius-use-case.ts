import type { LocalNearbyRadiusStorage } from './local-nearby-radius-storage';
import { DEFAULT_NEARBY_RADIUS_KM, isValidNearbyRadius } from './nearby-radius';

export class GetNearbyRadiusUseCase {
  constructor(private readonly storage: LocalNearbyRadiusStorage) {}

  async execute(): Promise<number> {
    const km = await this.storage.get();
    return isValidNearbyRadius(km) ? km : DEFAULT_NEARBY_RADIUS_KM;
  }
}
