import { useState } from 'react';
import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { useIdempotencyKey } from '#/features/staff/cash/data/use-idempotency-key';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { useActingCompanySession } from '#/modules/accounts';
import { bookableEmployees, isNobody, visitEnd } from '#/modules/agenda';
import { bookingsToComplete, chargeLocked, commissionNote, isChargeable, withMessages } from '#/modules/cash';
import { BusinessCard } from '#/ui/business/business-card';
import { FailedRead } from '#/ui/business/failed-read';
import { dayLabel } from '#/ui/format/date-labels';
import type { NumberFormat } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { SwitchRow } from '#/ui/kit/switch-row';
import { TextButton } from '#/ui/kit/text-button';
import { useStepBack } from '#/ui/layout/use-step-back';

import { AddVisitService } from './add-visit-service';
import { ChargeActions } from './charge-actions';
import { ChargeOutcomeCard } from './charge-outcome-card';
import { ChargePayments } from './charge-payments';
import { ChargeRowCard } from './charge-row-card';
import { ChargeTotals } from './charge-totals';
import { ChargedVisitActions } from './charged-visit-actions';
import { commissionText } from './commission-text';
import type { BillingContext } from './use-billing-context';
import { useChargeForm } from './use-charge-form';
import type { VisitCharge } from './use-visit-charge';
import type { FoundVisitChargeProps } from './found-visit-charge';

interface ChargeFormProps extends Omit<FoundVisitChargeProps, 'visit' | 'knowsTerms'> {
  charge: VisitCharge;
  context: BillingContext;
  companyName: string;
  money: (amount: number) => string;
  numberFormat: NumberFormat;
}

/** The services of a visit with what they cost, and how that is paid. */
export function ChargeForm(props: ChargeFormProps) {
  const { access, group, date, today, cashDay, charge, messages, onRefresh } = props;
  const { context, companyName, money, numberFormat } = props;
  const { bookings, status, writing } = charge;
  const isWriting = writing !== null;
  const { companyId } = access.owner;
  const bookable = bookableEmployees(useActingCompanySession(), companyId);
  const t = useT();
  const language = useLanguage();
  const form = useChargeForm({
    bookings,
    status,
    context,
    numberFormat,
    onChange: charge.hideRefusal,
  });
  const [key] = useIdempotencyKey();
  const [openRow, setOpenRow] = useState<string | null>(null);
  const [isAdding, setAdding] = useState(false);

  const { rows, lines, remaining, isReviewing } = form;
  // Whoever is charging may leave, and is told how it ends.
  useStepBack({ depth: isReviewing && !isWriting ? 1 : 0, onBack: form.backToForm, isHeld: false });
  const [{ clientId, clientName }] = bookings as [(typeof bookings)[0]];
  const leftOut = bookings.filter((booking) => !isChargeable(booking.status)).length;
  const showCommission = commissionText(money, numberFormat, language);
  // Messages go out as a service is completed, which charging does.
  const canComplete = !form.hasNothingToRegister || !charge.isLeftToOthers;

  const submit = async () => {
    const noteText = t('quorvane.cash.charge.commission-note');
    const notes = new Map(rows.map((row) => [row.bookingId, commissionNote(row, showCommission, noteText)]));
    const visit = { bookingGroupId: group, date: cashDay, clientId, clientName };
    const request = { ...visit, rows: withMessages(rows, messages.offered), notes, payments: form.payments };
    await charge.charge(request, key);
    form.backToForm();
  };

  return (
    <CashScreen
      title={t('quorvane.cash.charge.title')}
      testID="charge"
      onRefresh={onRefresh}
      footer={
        // Whoever is adding a service would charge the visit without it.
        !isAdding &&
        (charge.failure || !form.hasNothingToRegister) && (
          <ChargeActions
            form={form}
            failure={charge.failure}
            writing={writing}
            money={money}
            onCharge={() => void submit()}
          />
        )
      }
    >
      <View>
        <AppText role="heading" variant="title">
          {clientName}
        </AppText>
        <AppText tone="secondary">{dayLabel(date, language)}</AppText>
      </View>
      {charge.notCompleted && <ChargeOutcomeCard charge={charge} notCompleted={charge.notCompleted} />}
      {rows.length === 0 && <AppText tone="secondary">{t('quorvane.cash.charge.nothing')}</AppText>}
      {rows.map((row) => (
        <ChargeRowCard
          key={row.bookingId}
          row={row}
          edit={form.editOf(row.bookingId)}
          open={row.bookingId === openRow}
          onToggle={() => setOpenRow(row.bookingId === openRow ? null : row.bookingId)}
          onEdit={(change) => form.edit(row.bookingId, change)}
          onTakeOut={charge.hideRefusal}
          canRemove={rows.length > 1}
          companyId={companyId}
          money={money}
          numberFormat={numberFormat}
          showCommission={showCommission}
        />
      ))}
      {leftOut > 0 && (
        <AppText variant="small" tone="tertiary">
          {t('quorvane.cash.charge.left-out', { n: leftOut })}
        </AppText>
      )}
      {!isNobody(bookable) &&
        !chargeLocked(status) &&
        (isAdding ? (
          <AddVisitService
            access={access}
            visit={{ group, date, clientId }}
            defaultStart={visitEnd(bookings)}
            context={context}
            bookable={bookable}
            onDone={() => setAdding(false)}
          />
        ) : (
          <TextButton
            title={t('quorvane.cash.charge.add-service')}
            onPress={() => {
              charge.hideRefusal();
              setAdding(true);
            }}
            testID="charge-add-service"
          />
        ))}
      <ChargeTotals total={form.total} paid={status.totalPaid} remaining={remaining} money={money} />
      {!isReviewing && remaining !== 0 && rows.length > 0 && (
        <ChargePayments
          payments={lines}
          remaining={remaining}
          numberFormat={numberFormat}
          onChange={form.setLines}
          check={form.check}
          canPayLater={rows.some(({ alreadyCharged }) => !alreadyCharged)}
          money={money}
        />
      )}
      {/* The agenda may tell much later that they have gone out. */}
      {(messages.offered.length > 0 || messages.isFailed) &&
        bookingsToComplete(rows).length > 0 &&
        canComplete && (
          <BusinessCard title={t('quorvane.cash.charge.messages')}>
            {messages.isFailed && <FailedRead onRetry={messages.refetch} />}
            {messages.offered.map((message) => (
              <SwitchRow
                key={message.id}
                label={message.templateName}
                value={messages.chosen.includes(message)}
                disabled={isWriting}
                onChange={() => {
                  charge.hideRefusal();
                  messages.toggle(message.templateName);
                }}
              />
            ))}
          </BusinessCard>
        )}
      <ChargedVisitActions
        companyId={companyId}
        companyName={companyName}
        clientId={clientId}
        date={date}
        today={today}
        charge={charge}
      />
    </CashScreen>
  );
}
