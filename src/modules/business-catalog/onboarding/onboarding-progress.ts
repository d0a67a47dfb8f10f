import type { MyBusinessCatalog } from '#/modules/business-catalog/records/catalog-schemas';
import { setupSteps } from '#/modules/business-catalog/services/service-rules';
import type { CompanyProfile } from '#/modules/company-profile';

import type { OnboardingState } from './local-onboarding-storage';

export const ONBOARDING_STEPS = ['categories', 'services', 'artists', 'profile'] as const;
export type OnboardingStep = (typeof ONBOARDING_STEPS)[number];

/** How long each is said to take. */
export const STEP_MINUTES: Record<OnboardingStep, number> = {
  categories: 1,
  services: 2,
  artists: 2,
  profile: 1,
};

type Profile = Pick<CompanyProfile, 'profilePhotoBlobId' | 'description'> | null | undefined;

export function profileStepDone(profile: Profile): boolean {
  return Boolean(profile?.profilePhotoBlobId && profile.description.trim());
}

export interface OnboardingProgress {
  steps: Record<OnboardingStep, boolean>;
  done: number;
  total: number;
  /** The first that is open. */
  next: OnboardingStep | null;
  complete: boolean;
}

export function onboardingProgress(catalog: MyBusinessCatalog, profile: Profile): OnboardingProgress {
  const { categories, services, artists } = setupSteps(catalog);
  const steps = { categories, services, artists, profile: profileStepDone(profile) };
  const open = ONBOARDING_STEPS.filter((step) => !steps[step]);
  const total = ONBOARDING_STEPS.length;
  return { steps, done: total - open.length, total, next: open[0] ?? null, complete: open.length === 0 };
}

export function nextStepAfter(step: OnboardingStep): OnboardingStep | null {
  return ONBOARDING_STEPS[stepNumber(step)] ?? null;
}

/** From 1. */
export function stepNumber(step: OnboardingStep): number {
  return ONBOARDING_STEPS.indexOf(step) + 1;
}

export function isOnboardingStep(value: unknown): value is OnboardingStep {
  return ONBOARDING_STEPS.some((step) => step === value);
}

export function shouldShowWelcome({ complete }: OnboardingProgress, { welcomeSeen }: OnboardingState) {
  return !complete && !welcomeSeen;
}

/** Not for a business that was complete before anybody welcomed it. */
export function shouldShowDone({ complete }: OnboardingProgress, { welcomeSeen, doneSeen }: OnboardingState) {
  return complete && welcomeSeen && !doneSeen;
}
