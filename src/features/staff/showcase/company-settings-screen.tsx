import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { GuidedStepBar } from '#/features/staff/business-catalog/onboarding/guided-step-bar';
import { useGuidedStep } from '#/features/staff/business-catalog/onboarding/use-guided-step';
import { CompanySettingsPage } from '#/features/staff/company-settings/company-settings-page';
import { BusinessButton } from '#/ui/business/business-button';
import { AppText } from '#/ui/kit/app-text';

/** The company's settings, also as the last of its first steps. */
export function CompanySettingsScreen() {
  const t = useT();
  const { step, goNext } = useGuidedStep();
  const [isDirty, setDirty] = useState(false);
  if (!step) return <CompanySettingsPage />;
  return (
    <CompanySettingsPage
      onDirtyChange={setDirty}
      above={<GuidedStepBar step={step} onSkip={goNext} />}
      footer={
        <>
          <BusinessButton
            title={t('quorvane.onboarding.guided.continue')}
            onPress={goNext}
            disabled={isDirty}
            testID="profile-guided-continue"
          />
          {isDirty && (
            <AppText variant="small" tone="tertiary" testID="profile-guided-save-first">
              {t('quorvane.onboarding.guided.save-first')}
            </AppText>
          )}
        </>
      }
    />
  );
}
