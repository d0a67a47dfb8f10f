import type { OnboardingStep } from '#/modules/business-catalog';

const SCREENS = {
  categories: '/service-categories',
  services: '/service-form',
  artists: '/artist-form',
  profile: '/company-settings',
} as const;

interface StepOptions {
  /** A service needs a category: without any, these come first. */
  hasCategories: boolean;
  /** Whether the screen leads on to the next step. */
  isGuided: boolean;
}

export function stepHref(step: OnboardingStep, { hasCategories, isGuided }: StepOptions) {
  const served = step === 'services' && !hasCategories ? 'categories' : step;
  return isGuided ? (`${SCREENS[served]}?guided=${served}` as const) : SCREENS[served];
}

/** The others lie in the business's tab. */
export function isInShowcase(step: OnboardingStep): boolean {
  return step === 'categories' || step === 'services';
}
