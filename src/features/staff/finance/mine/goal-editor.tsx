import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { UnknownOutcomeError } from '#/core/query/settle-write';
import { useT } from '#/core/texts/use-t';
import { useSetEarningsGoal } from '#/features/staff/finance/use-set-earnings-goal';
import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { BusinessField } from '#/ui/business/business-field';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { formatPlainNumber, parseMoneyInput } from '#/ui/format/money';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

interface GoalEditorProps {
  companyId: string;
  employeeId: string;
  /** As it was until now. */
  goal: number | null;
  onClose: () => void;
}

/** Takes the goal for the month. */
export function GoalEditor({ companyId, employeeId, goal, onClose }: GoalEditorProps) {
  const t = useT();
  const { numberFormat } = useFormMoney();
  const [text, setText] = useState(goal ? formatPlainNumber(goal, numberFormat) : '');
  const { mutateAsync: setGoal, isPending, error } = useSetEarningsGoal(companyId, employeeId);
  const oneAtATime = useOneAtATime();
  const amount = parseMoneyInput(text, numberFormat) ?? 0;
  const save = () => setGoal(amount).then(onClose, () => {});
  return (
    <View style={styles.editor}>
      <BusinessField
        autoFocus
        placeholder={t('quorvane.finance.goal-placeholder')}
        format={numberFormat}
        value={text}
        onChangeText={setText}
        testID="goal-amount"
      />
      {error && (
        <FailureText>
          {t(
            error instanceof UnknownOutcomeError
              ? 'quorvane.common.unknown-outcome'
              : 'quorvane.finance.goal-save-failed',
          )}
        </FailureText>
      )}
      <SheetButtons
        busy={isPending}
        disabled={amount <= 0}
        label={t('quorvane.common.save')}
        onCancel={onClose}
        onSave={() => void oneAtATime(save)}
        testID="goal"
      />
    </View>
  );
}

const styles = StyleSheet.create({ editor: { gap: 10, paddingTop: 6 } });
