import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { type ChargeRow, isOwed } from '#/modules/cash';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

import type { VisitCharge } from './use-visit-charge';

interface ChargeOutcomeCardProps {
  charge: VisitCharge;
  notCompleted: readonly ChargeRow[];
}

/** Says that the visit is charged, and helps with what the agenda hasn't heard of it. */
export function ChargeOutcomeCard({ charge, notCompleted }: ChargeOutcomeCardProps) {
  const t = useT();
  const colors = useColors();
  const styles = useStyles();
  if (notCompleted.length > 0) {
    return (
      <BusinessCard tone="warning" role="alert" testID="charge-not-completed">
        <AppText bold style={styles.warning}>
          {t('quorvane.cash.charge.not-completed')}
        </AppText>
        {charge.isLeftToOthers ? (
          <AppText style={styles.warning}>{t('quorvane.cash.charge.left-to-others')}</AppText>
        ) : (
          <BusinessButton
            variant="secondary"
            title={t('quorvane.cash.charge.retry-complete')}
            loading={charge.isCompleting}
            onPress={() => void charge.complete()}
            testID="charge-retry-complete"
          />
        )}
      </BusinessCard>
    );
  }
  const text = isOwed(charge.status) ? 'quorvane.cash.charge.done-charged' : 'quorvane.cash.charge.done-paid';
  return (
    <BusinessCard role="status" style={styles.done} testID="charge-done">
      <Ionicons aria-hidden name="checkmark-circle" size={24} color={colors.success} />
      <AppText bold style={styles.text}>
        {t(text)}
      </AppText>
    </BusinessCard>
  );
}

const useStyles = makeStyles((colors) => ({
  done: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.successSoft },
  text: { flex: 1 },
  warning: { color: colors.warningText },
}));
