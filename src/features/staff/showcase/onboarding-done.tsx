import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import type { MyBusinessCatalog } from '#/modules/business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { useColors } from '#/ui/theme/use-colors';

import { OnboardingWindow } from './onboarding-window';

interface OnboardingDoneProps {
  visible: boolean;
  catalog: MyBusinessCatalog;
  canPublish: boolean;
  onPublish: () => void;
  onProfile: () => void;
  onClose: () => void;
}

export function OnboardingDone(props: OnboardingDoneProps) {
  const { visible, catalog, canPublish, onPublish, onProfile, onClose } = props;
  const t = useT();
  const { success } = useColors();
  const counts = {
    categories: catalog.categories.length,
    services: catalog.services.length,
    artists: catalog.artistCount,
  };
  return (
    <OnboardingWindow
      visible={visible}
      icon="checkmark"
      title={t('quorvane.onboarding.done.title')}
      text={t('quorvane.onboarding.done.body')}
      onClose={onClose}
      testID="onboarding-done"
    >
      <BusinessCard rows>
        {(['categories', 'services', 'artists'] as const).map((step) => (
          <BusinessRow
            key={step}
            title={t(`quorvane.onboarding.done.${step}`, { n: counts[step] })}
            left={<Ionicons name="checkmark-circle" size={22} color={success} />}
          />
        ))}
      </BusinessCard>
      {canPublish && (
        <BusinessButton
          title={t('quorvane.onboarding.done.publish')}
          onPress={onPublish}
          testID="onboarding-publish"
        />
      )}
      <BusinessButton
        title={t('quorvane.onboarding.done.profile')}
        variant={canPublish ? 'secondary' : 'primary'}
        onPress={onProfile}
        testID="onboarding-profile"
      />
    </OnboardingWindow>
  );
}
