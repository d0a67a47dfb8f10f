import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { STEP_LABEL } from '#/features/staff/business-catalog/onboarding/step-label';
import { StepProgress } from '#/features/staff/business-catalog/onboarding/step-progress';
import { ONBOARDING_STEPS, type OnboardingStep, STEP_MINUTES } from '#/modules/business-catalog';
import { Badge } from '#/ui/business/badge';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface SetupCardProps {
  /** Whether each is done. */
  steps: Partial<Record<OnboardingStep, boolean>>;
  /** Stands out among those that are open. */
  next?: OnboardingStep | null;
  onStep: (step: OnboardingStep) => void;
}

/** What a business still has to set up. It goes once everything is done. */
export function SetupCard({ steps, next, onStep }: SetupCardProps) {
  const t = useT();
  const colors = useColors();
  const shown = ONBOARDING_STEPS.filter((step) => steps[step] !== undefined);
  const total = shown.length;
  const done = shown.filter((step) => steps[step]).length;
  if (done === total) return null;
  const progress = t('quorvane.business.setup.progress', { done, total });
  return (
    <BusinessCard rows testID="setup-card">
      <View style={styles.head}>
        <View style={styles.titles}>
          <AppText role="heading" aria-level={2} bold style={styles.title}>
            {t('quorvane.business.setup.title')}
          </AppText>
          <AppText variant="small" tone="tertiary">
            {progress}
          </AppText>
        </View>
        <StepProgress label={progress} done={done} total={total} />
      </View>
      {shown.map((step) => {
        const isNext = step === next;
        const look = { title: t(STEP_LABEL[step]), testID: `setup-${step}` };
        return steps[step] ? (
          <BusinessRow
            key={step}
            {...look}
            struck
            bold={false}
            tone="muted"
            left={<Ionicons name="checkmark-circle" size={24} color={colors.success} />}
          />
        ) : (
          <BusinessRow
            key={step}
            {...look}
            bold={isNext}
            subtitle={
              isNext ? t('quorvane.onboarding.card.next', { minutes: STEP_MINUTES[step] }) : undefined
            }
            left={
              <Ionicons name="ellipse-outline" size={24} color={isNext ? colors.link : colors.textMuted} />
            }
            right={
              isNext ? <Badge tone="primary" label={t('quorvane.onboarding.card.continue')} /> : undefined
            }
            onPress={() => onStep(step)}
            style={isNext && { backgroundColor: colors.selected }}
          />
        );
      })}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  head: { gap: 10, padding: 14 },
  titles: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.md },
  title: { flexShrink: 1 },
});
