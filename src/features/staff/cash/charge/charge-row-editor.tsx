import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useActingCompanySession } from '#/modules/accounts';
import { bookingActions } from '#/modules/agenda';
import { commissionAmount, commissionExceedsCharge } from '#/modules/cash';
import { showAgendaFailure } from '#/queries/agenda/show-agenda-failure';
import { useDeleteBooking } from '#/queries/agenda/use-delete-booking';
import { useUpdateBookingStatus } from '#/queries/agenda/use-update-booking-status';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { ButtonRow } from '#/ui/business/button-row';
import { LabelledField } from '#/ui/business/labelled-field';
import { formatPlainNumber } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import type { ChargeRowCardProps } from './charge-row-card';

/** The price, the commission and the description of a service, and whether it took place at all. */
export function ChargeRowEditor(props: ChargeRowCardProps) {
  const { row, edit = {}, onEdit, onTakeOut, canRemove, companyId, money, numberFormat } = props;
  const { bookingId, status, chargedAmount, registeredValue, commissionType, commissionValue } = row;
  const may = bookingActions(useActingCompanySession(), companyId, row.employeeId);
  const t = useT();
  const styles = useStyles();
  const statusChange = useUpdateBookingStatus(companyId);
  const removal = useDeleteBooking(companyId, true);
  const isBusy = statusChange.isPending || removal.isPending;
  const oneAtATime = useOneAtATime();

  const ask = (title: string, work: () => Promise<unknown>) =>
    showAlert({
      title,
      buttons: [
        { text: t('quorvane.common.back'), style: 'cancel' },
        {
          text: t('quorvane.common.confirm'),
          style: 'destructive',
          onPress: () => {
            onTakeOut();
            void oneAtATime(work);
          },
        },
      ],
    });
  const markNoShow = () =>
    statusChange.mutateAsync({ id: bookingId, current: status, next: 'no-show' }).catch(showAgendaFailure);
  const remove = () =>
    removal.mutateAsync(bookingId).catch((error) => showAgendaFailure(error, 'quorvane.cash.save-failed'));

  const hasPrice = chargedAmount >= 0;
  const usualValue = commissionValue >= 0 ? formatPlainNumber(commissionValue, numberFormat) : '';
  const isTooMuch = commissionType === 'percentage' && commissionValue > 100;
  return (
    <View style={styles.editor}>
      <BusinessField
        label={t('quorvane.cash.charge.final-price')}
        value={edit.amount ?? formatPlainNumber(chargedAmount, numberFormat)}
        onChangeText={(amount) => onEdit({ amount })}
        format={numberFormat}
        hint={
          hasPrice && chargedAmount !== registeredValue
            ? t('quorvane.cash.charge.registered', { amount: money(registeredValue) })
            : undefined
        }
        testID="charge-row-price"
      />
      <LabelledField
        label={t('quorvane.cash.charge.commission')}
        hint={
          hasPrice && commissionValue >= 0
            ? t('quorvane.cash.charge.commission-amount', { amount: money(commissionAmount(row)) })
            : undefined
        }
        error={isTooMuch ? t('quorvane.cash.charge.commission-over-100') : null}
      >
        <View style={styles.commission}>
          <ChoiceChips
            label={t('quorvane.cash.charge.commission')}
            options={[
              { value: 'percentage', label: t('quorvane.cash.charge.commission-percentage') },
              { value: 'fixed', label: t('quorvane.cash.charge.commission-fixed') },
            ]}
            value={commissionType}
            onChange={(type) => onEdit({ commissionType: type })}
            testID="charge-row-commission"
          />
          <View style={styles.value}>
            <BusinessField
              value={edit.commissionValue ?? usualValue}
              onChangeText={(text) => onEdit({ commissionValue: text })}
              format={numberFormat}
              aria-label={t('quorvane.cash.charge.commission')}
              testID="charge-row-commission-value"
            />
          </View>
        </View>
      </LabelledField>
      {commissionType === 'fixed' && commissionExceedsCharge(row) && (
        <AppText variant="small" role="status" style={styles.warning}>
          {t('quorvane.cash.charge.commission-loss')}
        </AppText>
      )}
      <BusinessField
        label={t('quorvane.cash.charge.description')}
        value={row.description}
        onChangeText={(description) => onEdit({ description })}
        multiline
        maxLength={300}
        testID="charge-row-description"
      />
      <ButtonRow>
        {may.changeStatus && (
          <BusinessButton
            variant="secondary"
            title={t('quorvane.cash.charge.no-show')}
            disabled={isBusy}
            loading={statusChange.isPending}
            onPress={() => ask(t('quorvane.cash.charge.no-show-confirm'), markNoShow)}
            testID="charge-row-no-show"
          />
        )}
        {canRemove && may.delete && (
          <BusinessButton
            variant="dangerOutline"
            title={t('quorvane.cash.charge.remove')}
            disabled={isBusy}
            loading={removal.isPending}
            onPress={() => ask(t('quorvane.cash.charge.remove-confirm'), remove)}
            testID="charge-row-remove"
          />
        )}
      </ButtonRow>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  editor: { gap: 14, padding: 14 },
  commission: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  value: { flex: 1 },
  warning: { color: colors.warningText },
}));
