import { z } from 'zod';

import { jsonOrNull } from '#/core/http/json-or-null';
import type { KeyValueStorage } from '#/platform/key-value-storage';

const Mark = z.boolean().catch(false);
const OnboardingStateSchema = z.object({ welcomeSeen: Mark, doneSeen: Mark });

/** What of the guided first steps people have seen. */
export type OnboardingState = z.output<typeof OnboardingStateSchema>;

export const EMPTY_ONBOARDING_STATE: OnboardingState = { welcomeSeen: false, doneSeen: false };

const keyOf = (companyId: string) => `quorvane.onboarding.${companyId}`;

/** For each company. It outlives a sign-out. */
export class LocalOnboardingStorage {
  constructor(private readonly storage: KeyValueStorage) {}

  async get(companyId: string): Promise<OnboardingState> {
    const text = await this.storage.getItem(keyOf(companyId));
    return OnboardingStateSchema.safeParse(jsonOrNull(text ?? '')).data ?? EMPTY_ONBOARDING_STATE;
  }

  set(companyId: string, { welcomeSeen, doneSeen }: OnboardingState): Promise<void> {
    return this.storage.setItem(keyOf(companyId), JSON.stringify({ welcomeSeen, doneSeen }));
  }
}
