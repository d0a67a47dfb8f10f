import { useIsFocused, useRouter } from 'expo-router';

import { useActiveAccountView, useBusinessModules } from '#/modules/accounts';
import {
  type MyBusinessCatalog,
  type OnboardingProgress,
  type OnboardingStep,
  shouldShowDone,
  shouldShowWelcome,
} from '#/modules/business-catalog';

import { OnboardingDone } from './onboarding-done';
import { OnboardingWelcome } from './onboarding-welcome';
import { useOnboardingState, useSaveOnboardingState } from './use-onboarding-state';

interface OnboardingWindowsProps {
  companyId: string;
  catalog: MyBusinessCatalog;
  progress: OnboardingProgress;
  onStep: (step: OnboardingStep) => void;
}

/** Welcome people to their first steps, and tell them when all are done. */
export function OnboardingWindows({ companyId, catalog, progress, onStep }: OnboardingWindowsProps) {
  const router = useRouter();
  const { name } = useActiveAccountView();
  const { posts } = useBusinessModules();
  const { data: state } = useOnboardingState(companyId);
  const { mutate: save } = useSaveOnboardingState(companyId);
  // The last step may be done while another screen lies in front.
  const isFocused = useIsFocused();
  const seeDone = () => save({ doneSeen: true });
  if (!state) return null;
  return (
    <>
      <OnboardingWelcome
        visible={isFocused && shouldShowWelcome(progress, state)}
        name={name}
        onStart={() => {
          save({ welcomeSeen: true });
          if (progress.next) onStep(progress.next);
        }}
        onLater={() => save({ welcomeSeen: true })}
      />
      <OnboardingDone
        visible={isFocused && shouldShowDone(progress, state)}
        catalog={catalog}
        canPublish={posts}
        onPublish={() => {
          seeDone();
          router.push('/new-post');
        }}
        onProfile={() => {
          seeDone();
          router.push('/business-profile');
        }}
        onClose={seeDone}
      />
    </>
  );
}
