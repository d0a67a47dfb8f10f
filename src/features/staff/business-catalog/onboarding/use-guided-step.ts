import { useLocalSearchParams, useRouter } from 'expo-router';

import { isOnboardingStep, nextStepAfter } from '#/modules/business-catalog';

import { isInShowcase, stepHref } from './step-href';

/** The one of the first steps that a screen is open for, if it is for one, and the way on from there. */
export function useGuidedStep() {
  const router = useRouter();
  const { guided } = useLocalSearchParams<{ guided?: string }>();
  const step = isOnboardingStep(guided) ? guided : null;

  const goNext = ({ hasCategories = false } = {}) => {
    if (!step) return;
    const following = nextStepAfter(step);
    const next = following === 'services' && !hasCategories ? 'artists' : following;
    if (next && isInShowcase(next) === isInShowcase(step)) {
      router.replace(stepHref(next, { hasCategories, isGuided: true }));
      return;
    }
    // The tab that is left shows its first screen again, so that no way back leads into a step that is done.
    if (router.canDismiss()) router.dismissAll();
    // A browser's history takes the two moves for one, and keeps the step, unless they come one after the other.
    setTimeout(() => {
      if (next) router.push(stepHref(next, { hasCategories, isGuided: true }), { withAnchor: true });
      else router.navigate('/vitrina');
    });
  };

  return { step, goNext };
}
