import type { TranslationKey } from '#/core/texts/translation-key';
import type { OnboardingStep } from '#/modules/business-catalog';

export const STEP_LABEL: Record<OnboardingStep, TranslationKey> = {
  categories: 'quorvane.business.setup.categories',
  services: 'quorvane.business.setup.services',
  artists: 'quorvane.business.setup.artists',
  profile: 'quorvane.onboarding.step.profile',
};
