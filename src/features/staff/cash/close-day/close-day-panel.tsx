import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { ledgerErrorKey } from '#/features/staff/cash/data/ledger-error-key';
import { useIdempotencyKey } from '#/features/staff/cash/data/use-idempotency-key';
import { useRegisterDay } from '#/features/staff/cash/data/use-register-day';
import { useCloseRegisterDay } from '#/features/staff/cash/data/use-register-writes';
import { countDifference } from '#/modules/cash';
import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { FailedRead } from '#/ui/business/failed-read';
import { parseMoneyInput, signedMoney } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { Loading } from '#/ui/kit/loading';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { spacing } from '#/ui/theme/scales';

import { RegisterEntries } from './register-entries';

export interface CloseDayPanelProps {
  companyId: string;
  sessionId: string;
  /** The session's day (YYYY-MM-DD). */
  date: string;
  /** Lists what went through the register that day. */
  showEntries?: boolean;
  onClosed?: () => void;
  /** Somebody else has closed it first. Without this, an alert says so. */
  onClosedByOthers?: () => void;
}

/** Closes a day of the register: with the cash that should be there, or with what was counted. */
export function CloseDayPanel(props: CloseDayPanelProps) {
  const { companyId, sessionId, date, showEntries = false, onClosed, onClosedByOthers } = props;
  const t = useT();
  const { money, numberFormat } = useFormMoney();
  const [isCounting, setCounting] = useState(false);
  const [countedText, setCountedText] = useState('');
  const [note, setNote] = useState('');
  const [key, renewKey] = useIdempotencyKey();
  const register = useRegisterDay(companyId, date, showEntries ? sessionId : null);
  const closing = useCloseRegisterDay(companyId);
  const oneAtATime = useOneAtATime();

  // What couldn't be read again may have changed since.
  const expectedNow = register.isError ? null : (register.data?.day.currentExpectedAmount ?? null);
  // A day that is closed expects something else, which is read before this panel goes.
  const [expectedAtClose, setExpectedAtClose] = useState(expectedNow);
  const expected = closing.isPending ? expectedAtClose : expectedNow;
  const counted = parseMoneyInput(countedText, numberFormat);
  const difference = countDifference(counted, expected);
  const close = (amount: number, reason: string | null) =>
    oneAtATime(async () => {
      setExpectedAtClose(expectedNow);
      const shown = expectedNow === null ? null : { date, amount: expectedNow };
      await closing.mutateAsync({ sessionId, counted: amount, note: reason, expected: shown, key });
      renewKey();
      onClosed?.();
    }).catch((error) => {
      // This panel goes away with the day that somebody else has closed, and the count would pass for theirs.
      const failure = ledgerErrorKey(error);
      if (failure !== 'quorvane.cash.error.cash-register-already-closed') return;
      if (onClosedByOthers) onClosedByOthers();
      else showAlert({ title: t(failure) });
    });

  return (
    <View style={styles.panel} testID="close-day-panel">
      <BusinessCard>
        <AppText tone="secondary">{t('quorvane.finance.close.expected')}</AppText>
        {register.isPending ? (
          <Loading />
        ) : (
          <AppText variant="display" style={styles.expected}>
            {expected === null ? '—' : money(expected)}
          </AppText>
        )}
      </BusinessCard>
      {register.isError && <FailedRead text={t('quorvane.cash.offline')} onRetry={register.refetch} />}
      {showEntries && register.data && <RegisterEntries entries={register.data.entries} money={money} />}
      {isCounting && (
        <>
          <BusinessField
            autoFocus
            label={t('quorvane.finance.close.counted')}
            placeholder="0"
            format={numberFormat}
            value={countedText}
            onChangeText={setCountedText}
            testID="close-cash-counted"
          />
          {difference !== null && (
            <AppText bold aria-live="polite" tone={difference === 0 ? 'default' : 'danger'}>
              {t('quorvane.finance.close.difference', { amount: signedMoney(difference, money, true) })}
            </AppText>
          )}
          <BusinessField
            multiline
            maxLength={500}
            placeholder={t('quorvane.cash.close.note')}
            value={note}
            onChangeText={setNote}
            testID="close-cash-note"
          />
        </>
      )}
      {closing.error && <FailureText>{t(ledgerErrorKey(closing.error))}</FailureText>}
      {isCounting ? (
        <View style={styles.buttons}>
          <BusinessButton
            variant="secondary"
            title={t('quorvane.common.back')}
            disabled={closing.isPending}
            onPress={() => setCounting(false)}
            style={styles.button}
          />
          <BusinessButton
            title={t('quorvane.finance.close-register')}
            disabled={counted === null || counted < 0}
            loading={closing.isPending}
            onPress={() => void close(counted!, note)}
            testID="close-cash-confirm"
            style={styles.button}
          />
        </View>
      ) : (
        <View style={styles.buttons}>
          <BusinessButton
            title={t('quorvane.finance.close.conforme')}
            // A payment that has just come in would be booked as missing.
            disabled={expected === null || expected < 0 || register.isFetching}
            loading={closing.isPending}
            onPress={() => void close(expected!, null)}
            testID="close-cash-ok"
            style={styles.button}
          />
          <BusinessButton
            variant="secondary"
            title={t('quorvane.finance.close.mismatch')}
            disabled={closing.isPending}
            onPress={() => setCounting(true)}
            testID="close-cash-mismatch"
            style={styles.button}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: spacing.md },
  // Words that find no room beside each other stand in lines of their own.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: { flexGrow: 1 },
  expected: { fontVariant: ['tabular-nums'] },
});
