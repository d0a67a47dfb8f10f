import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { ledgerErrorKey } from '#/features/staff/cash/data/ledger-error-key';
import { useSaveRecurring } from '#/features/staff/cash/data/use-ledger-writes';
import type { RecurringExpense } from '#/modules/cash';
import { uniqueId } from '#/platform/unique-id';
import { Amount } from '#/ui/business/amount';
import { dayInText } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Pressable } from '#/ui/kit/pressable';
import { showAlert } from '#/ui/kit/show-alert';
import { Switch } from '#/ui/kit/switch';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { spacing } from '#/ui/theme/scales';

interface RecurringRowProps {
  companyId: string;
  expense: RecurringExpense;
  money: (amount: number) => string;
  canWrite: boolean;
}

export function RecurringRow({ companyId, expense, money, canWrite }: RecurringRowProps) {
  const { id, description, amount, frequency, nextDueDate, paymentMethod, isActive } = expense;
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const saving = useSaveRecurring(companyId);
  const oneAtATime = useOneAtATime();

  const setActive = async () => {
    try {
      await saving.mutateAsync({ id, input: { isActive: !isActive }, key: uniqueId() });
    } catch (error) {
      showAlert({ title: t(ledgerErrorKey(error)) });
    }
  };

  const how = [t(`quorvane.cash.recurring.${frequency}`)];
  if (paymentMethod) how.push(t(`quorvane.cash.method.${paymentMethod}`));
  const content = (
    <>
      <View style={styles.line}>
        <AppText bold style={styles.description}>
          {description}
        </AppText>
        <Amount value={amount} money={money} />
      </View>
      <AppText variant="small" tone="tertiary">
        {how.join(' · ')}
      </AppText>
      <AppText variant="small" tone="tertiary">
        {isActive
          ? t('quorvane.cash.recurring.next', { day: dayInText(nextDueDate, language) })
          : t('quorvane.cash.recurring.paused')}
      </AppText>
    </>
  );
  return (
    <View style={[styles.row, !isActive && styles.paused]} testID={`recurring-${id}`}>
      {canWrite ? (
        <Pressable
          onPress={() => router.push({ pathname: '/recurrente', params: { id } })}
          style={styles.texts}
        >
          {content}
        </Pressable>
      ) : (
        <View style={styles.texts}>{content}</View>
      )}
      {canWrite && (
        <View style={styles.end}>
          {saving.isPending ? (
            <Loading inline afterMs={0} />
          ) : (
            <Switch
              label={t('quorvane.cash.recurring.active')}
              value={isActive}
              onChange={() => void oneAtATime(setActive)}
              testID={`recurring-active-${id}`}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  paused: { opacity: 0.6 },
  texts: {
    flex: 1,
    gap: 2,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 0,
    // The card would cut off what lies around it.
    outlineOffset: -2,
  },
  line: { flexDirection: 'row', gap: spacing.md },
  description: { flex: 1 },
  // As wide with a switch as while it is saved.
  end: { width: 62, alignItems: 'center', justifyContent: 'center' },
});
