import { useRouter } from 'expo-router';

import { isInShowcase, stepHref } from '#/features/staff/business-catalog/onboarding/step-href';
import { useBusinessModules } from '#/modules/accounts';
import {
  type MyBusinessCatalog,
  onboardingProgress,
  type OnboardingStep,
  setupSteps,
} from '#/modules/business-catalog';

import { OnboardingWindows } from './onboarding-windows';
import { SetupCard } from './setup-card';
import { useGuidedProfile } from './use-guided-profile';

interface BusinessSetupProps {
  companyId: string;
  catalog: MyBusinessCatalog;
}

/** What is still to be set up. */
export function BusinessSetup({ companyId, catalog }: BusinessSetupProps) {
  const router = useRouter();
  const { editCategories, createService, addArtist } = useBusinessModules();
  const { isGuided, profile } = useGuidedProfile(companyId);
  if (!editCategories || !createService || !addArtist) return null;

  const openStep = (step: OnboardingStep) => {
    const href = stepHref(step, { hasCategories: catalog.categories.length > 0, isGuided });
    router.push(href, isInShowcase(step) ? {} : { withAnchor: true });
  };
  if (!isGuided) {
    const { categories, services, artists } = setupSteps(catalog);
    return <SetupCard steps={{ categories, services, artists }} onStep={openStep} />;
  }
  if (!profile) return null;
  const progress = onboardingProgress(catalog, profile);
  return (
    <>
      <SetupCard steps={progress.steps} next={progress.next} onStep={openStep} />
      <OnboardingWindows companyId={companyId} catalog={catalog} progress={progress} onStep={openStep} />
    </>
  );
}
