import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { goalProgress } from '#/modules/finance';
import { MoneyForm } from '#/queries/company-settings/money-form';
import { ShareBar } from '#/ui/business/share-bar';
import { AppText } from '#/ui/kit/app-text';
import { TextButton } from '#/ui/kit/text-button';
import { spacing } from '#/ui/theme/scales';

import { GoalEditor } from './goal-editor';

interface GoalProps {
  /** For the month; null also when none is set. */
  goal: number | null;
  /** This month; undefined while it isn't known. */
  earned: number | undefined;
  money: (amount: number) => string;
  companyId: string;
  employeeId: string;
}

/** How near somebody is to what they want to earn this month. */
export function Goal({ goal, earned, money, companyId, employeeId }: GoalProps) {
  const t = useT();
  const [isEditing, setIsEditing] = useState(false);
  if (isEditing) {
    return (
      <MoneyForm companyId={companyId}>
        <GoalEditor
          companyId={companyId}
          employeeId={employeeId}
          goal={goal}
          onClose={() => setIsEditing(false)}
        />
      </MoneyForm>
    );
  }
  const edit = (title: string) => (
    <TextButton title={title} onPress={() => setIsEditing(true)} testID="goal-edit" />
  );
  if (!goal) return <View style={styles.link}>{edit(t('quorvane.finance.goal-set'))}</View>;
  const progress = goalProgress(goal, earned) ?? 0;
  return (
    <View style={styles.goal}>
      <ShareBar tone="success" share={progress} />
      <View style={styles.line}>
        <AppText variant="small" tone="secondary" style={styles.text} testID="goal-progress">
          {t('quorvane.finance.goal-progress', { pct: Math.round(progress * 100), amount: money(goal) })}
        </AppText>
        {edit(t('quorvane.finance.goal-edit'))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  link: { alignItems: 'flex-start', paddingVertical: 6 },
  goal: { gap: spacing.sm, paddingTop: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
