import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { ONBOARDING_STEPS, type OnboardingStep, stepNumber } from '#/modules/business-catalog';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { TextButton } from '#/ui/kit/text-button';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { STEP_LABEL } from './step-label';
import { StepProgress } from './step-progress';

/** Stands above a form that is open for one of the first steps. */
export function GuidedStepBar({ step, onSkip }: { step: OnboardingStep; onSkip: () => void }) {
  const t = useT();
  const { warning } = useColors();
  const n = stepNumber(step);
  const total = ONBOARDING_STEPS.length;
  const title = t('quorvane.onboarding.guided.step', { n, total, title: t(STEP_LABEL[step]) });
  return (
    <BusinessCard testID="guided-step">
      <View style={styles.head}>
        <AppText role="heading" aria-level={2} bold style={styles.text}>
          {title}
        </AppText>
        <TextButton title={t('quorvane.onboarding.guided.skip')} onPress={onSkip} testID="guided-step-skip" />
      </View>
      <StepProgress label={title} done={n} total={total} />
      <View style={styles.tip}>
        <Ionicons name="bulb-outline" size={18} color={warning} />
        <AppText variant="small" tone="secondary" style={styles.text}>
          {t(`quorvane.onboarding.guided.tip.${step}`)}
        </AppText>
      </View>
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
  tip: { flexDirection: 'row', gap: spacing.sm },
});
