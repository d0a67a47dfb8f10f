import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { companyClock, useActingCompanySession } from '#/modules/accounts';
import { type CancelKind, cancelKind, type LedgerLine } from '#/modules/cash';
import { Amount } from '#/ui/business/amount';
import { Badge } from '#/ui/business/badge';
import { CardRow } from '#/ui/business/card-row';
import { dayLabel } from '#/ui/format/date-labels';
import { timeOf } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { showAlert } from '#/ui/kit/show-alert';
import { TextButton } from '#/ui/kit/text-button';
import { spacing } from '#/ui/theme/scales';

interface MovementRowProps {
  line: LedgerLine;
  /** In its card. */
  isFirst: boolean;
  isLast: boolean;
  /** The transactions that somebody outside the business has paid. */
  thirdParty: ReadonlySet<string>;
  money: (amount: number) => string;
  onCancel?: (line: LedgerLine, kind: CancelKind) => void;
  /** The transactions that are being cancelled. */
  cancelling?: ReadonlySet<string>;
}

/** A line of a `MovementList`, or of a list that holds other things as well. */
export function MovementRow(props: MovementRowProps) {
  const { line, isFirst, isLast, thirdParty, money, onCancel, cancelling } = props;
  const { date, createdAt, type, paymentMethod, isReversal, isReversed } = line;
  const t = useT();
  const language = useLanguage();
  const timeZone = useActingCompanySession()?.timeZone ?? null;
  const details = [
    dayLabel(date, language),
    timeOf(companyClock(timeZone, new Date(createdAt)).minutes, language),
    type && t(`quorvane.cash.type.${type}`),
    paymentMethod && t(`quorvane.cash.method.${paymentMethod}`),
  ];
  const isThirdParty = thirdParty.has(line.transactionId);
  const isCancelling = cancelling?.has(line.transactionId);
  const kind = onCancel ? cancelKind(line, thirdParty) : null;
  return (
    <CardRow isFirst={isFirst} isLast={isLast} testID={`movement-${line.id}`}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <AppText bold numberOfLines={2} style={isReversed && styles.struck}>
            {line.description}
          </AppText>
          <AppText variant="small" tone="tertiary">
            {details.filter(Boolean).join(' · ')}
          </AppText>
          {isThirdParty || isReversal || isReversed ? (
            <View style={styles.notes}>
              {isThirdParty && <Badge label={t('quorvane.cash.expenses.third-party')} />}
              {isReversal && <Badge label={t('quorvane.cash.reversal')} />}
              {isReversed && <Badge label={t('quorvane.cash.reversed')} />}
            </View>
          ) : null}
        </View>
        <View style={styles.end}>
          <Amount value={line.amount} money={money} signed plainZero struck={isReversed} />
          {kind && isCancelling ? <Loading inline afterMs={0} /> : null}
          {kind && !isCancelling ? (
            <TextButton
              title={t('quorvane.cash.cancel-movement.action')}
              tone="danger"
              onPress={() =>
                showAlert({
                  title: t('quorvane.cash.cancel-movement.title'),
                  message: t('quorvane.cash.cancel-movement.body', { what: line.description }),
                  buttons: [
                    { text: t('quorvane.common.back'), style: 'cancel' },
                    {
                      text: t('quorvane.cash.cancel-movement.confirm'),
                      style: 'destructive',
                      onPress: () => onCancel?.(line, kind),
                    },
                  ],
                })
              }
            />
          ) : null}
        </View>
      </View>
    </CardRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingHorizontal: 14, paddingVertical: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  struck: { textDecorationLine: 'line-through' },
  notes: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  end: { alignItems: 'flex-end', gap: 10 },
});
