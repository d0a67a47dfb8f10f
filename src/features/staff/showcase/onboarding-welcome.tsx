import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { STEP_LABEL } from '#/features/staff/business-catalog/onboarding/step-label';
import { ONBOARDING_STEPS, STEP_MINUTES } from '#/modules/business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { AppText } from '#/ui/kit/app-text';
import { useColors } from '#/ui/theme/use-colors';

import { OnboardingWindow } from './onboarding-window';

const ICONS = {
  categories: 'pricetags-outline',
  services: 'cut-outline',
  artists: 'people-outline',
  profile: 'person-circle-outline',
} as const;

interface OnboardingWelcomeProps {
  visible: boolean;
  /** The company's. */
  name: string;
  onStart: () => void;
  onLater: () => void;
}

export function OnboardingWelcome({ visible, name, onStart, onLater }: OnboardingWelcomeProps) {
  const t = useT();
  const { text } = useColors();
  const minutes = ONBOARDING_STEPS.reduce((sum, step) => sum + STEP_MINUTES[step], 0);
  return (
    <OnboardingWindow
      visible={visible}
      icon="storefront-outline"
      title={t('quorvane.onboarding.welcome.title', { name })}
      text={t('quorvane.onboarding.welcome.body', { steps: ONBOARDING_STEPS.length, minutes })}
      onClose={onLater}
      testID="onboarding-welcome"
    >
      <BusinessCard rows>
        {ONBOARDING_STEPS.map((step) => (
          <BusinessRow
            key={step}
            title={t(STEP_LABEL[step])}
            left={<Ionicons name={ICONS[step]} size={22} color={text} />}
          />
        ))}
      </BusinessCard>
      <AppText variant="small" tone="tertiary">
        {t('quorvane.onboarding.welcome.switch-hint')}
      </AppText>
      <BusinessButton
        title={t('quorvane.onboarding.welcome.start')}
        onPress={onStart}
        testID="onboarding-start"
      />
      <BusinessButton
        title={t('quorvane.onboarding.welcome.later')}
        variant="secondary"
        onPress={onLater}
        testID="onboarding-later"
      />
    </OnboardingWindow>
  );
}
