import type { LocalOnboardingStorage, OnboardingState } from './local-onboarding-storage';

export class SaveOnboardingStateUseCase {
  constructor(private readonly storage: LocalOnboardingStorage) {}

  /** What has been seen stays seen. */
  async execute(companyId: string, seen: Partial<OnboardingState>): Promise<OnboardingState> {
    const stored = await this.storage.get(companyId);
    const state = {
      welcomeSeen: stored.welcomeSeen || Boolean(seen.welcomeSeen),
      doneSeen: stored.doneSeen || Boolean(seen.doneSeen),
    };
    await this.storage.set(companyId, state);
    return state;
  }
}
