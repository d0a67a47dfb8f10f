import { useState } from 'react';

import type { PickedPhoto } from '#/core/photos/pick-photos';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { useArtistBalance } from '#/features/staff/cash/data/use-artist-balance';
import { useRegisterEmployeeMovement } from '#/features/staff/cash/data/use-ledger-writes';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { PaymentMethodField } from '#/features/staff/cash/kit/payment-method-field';
import { SaveAndClose } from '#/features/staff/cash/kit/save-and-close';
import { SwitchCard } from '#/features/staff/cash/kit/switch-card';
import type { AgendaAccess } from '#/modules/agenda';
import {
  EMPLOYEE_MOVEMENT_KINDS,
  type EmployeeMovementKind,
  movementNeedsPayment,
  type PaymentMethod,
  suggestedAmount,
} from '#/modules/cash';
import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { Row } from '#/ui/business/row';
import { formatPlainNumber, parseMoneyInput } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { BackTo } from '#/ui/layout/back-to';
import { makeStyles } from '#/ui/theme/make-styles';

import { ProofPhoto } from './proof-photo';
import { useArtistName } from './use-artist-name';
import { useTellOfMovement } from './use-tell-of-movement';

interface EmployeeMovementProps {
  agenda: AgendaAccess;
  today: string;
  employeeId: string;
  initialKind: EmployeeMovementKind;
}

/** Writes down what moves between the business and an artist. */
export function EmployeeMovement({ agenda, today, employeeId, initialKind }: EmployeeMovementProps) {
  const { companyId } = agenda.owner;
  const t = useT();
  const styles = useStyles();
  const { money, numberFormat } = useFormMoney();
  const artist = useArtistName(agenda, employeeId);
  const owed = useArtistBalance(companyId, employeeId);
  // What couldn't be read again may have changed since.
  const balance = owed.isError ? null : (owed.data ?? null);

  const [kind, setKind] = useState(initialKind);
  // Null follows what is suggested. A text that people have cleared stays empty.
  const [typedAmount, setTypedAmount] = useState<string | null>(null);
  const [typedDescription, setTypedDescription] = useState<string | null>(null);
  const [paymentMethod, setPaymentMethod] = useState<PaymentMethod>('cash');
  const [addCutoff, setAddCutoff] = useState(initialKind === 'repayment');
  const [photo, setPhoto] = useState<PickedPhoto | null>(null);
  const registering = useRegisterEmployeeMovement(companyId);
  const tellOfMovement = useTellOfMovement(companyId);

  const suggested = suggestedAmount(kind, balance);
  const amountText = typedAmount ?? (suggested === null ? '' : formatPlainNumber(suggested, numberFormat));
  const amount = parseMoneyInput(amountText, numberFormat) ?? 0;
  const usualDescription = artist.name
    ? t(`quorvane.cash.employee.${kind}-description`, { name: artist.name })
    : '';
  const description = typedDescription ?? usualDescription;
  const movesMoney = movementNeedsPayment(kind);
  const isPayment = kind === 'repayment';
  // The balance may have this payment already while it is being written down.
  const isUnwritten = registering.isIdle || registering.isError;

  const save = async (key: string) => {
    const isProposed = typedAmount === null;
    setTypedAmount(amountText);
    const input = {
      employeeId,
      employeeName: artist.name ?? '',
      date: today,
      amount,
      description,
      kind,
      paymentMethod: movesMoney ? paymentMethod : null,
      addCutoff: isPayment && addCutoff,
    };
    const proposedFrom = isProposed ? balance : null;
    const movement = { input, attachment: photo, key, proposedFrom };
    const result = await registering.mutateAsync(movement).catch((error) => {
      // While nobody knows whether it is written down, another try sends the same, whatever the balance says.
      if (isProposed && !(error instanceof UnknownOutcomeError)) setTypedAmount(null);
      throw error;
    });
    await tellOfMovement.tell(input, result);
  };

  if (artist.isUnknown) return <BackTo list="/artistas" />;
  return (
    <CashScreen
      title={artist.name ?? (artist.isPending ? '' : t('quorvane.cash.artists.title'))}
      testID="artist-movement"
    >
      <LabelledField hint={t(`quorvane.cash.employee.${kind}-hint`)}>
        <ChoiceChips
          label={t('quorvane.cash.artists.title')}
          options={EMPLOYEE_MOVEMENT_KINDS.map((value) => ({
            value,
            label: t(`quorvane.cash.employee.${value}`),
          }))}
          value={kind}
          onChange={(chosen) => {
            setKind(chosen);
            setTypedAmount(null);
            setTypedDescription(null);
          }}
          testID="artist-movement-kind"
        />
      </LabelledField>
      {owed.isError ? (
        <FailedRead text={t('quorvane.cash.employee.balance-failed')} onRetry={owed.refetch} />
      ) : (
        <BusinessCard>
          <Row label={t(balanceLabel(balance))} amount={balance === null ? '—' : money(Math.abs(balance))} />
        </BusinessCard>
      )}
      <BusinessField
        label={t('quorvane.cash.amount')}
        value={amountText}
        onChangeText={setTypedAmount}
        format={numberFormat}
        placeholder="0"
        testID="artist-movement-amount"
      />
      {isPayment && balance !== null && amount > Math.max(0, balance) && isUnwritten && (
        <AppText variant="small" role="alert" aria-live="polite" style={styles.warning}>
          {t('quorvane.cash.employee.more-than-owed')}
        </AppText>
      )}
      {movesMoney && (
        <PaymentMethodField
          value={paymentMethod}
          onChange={setPaymentMethod}
          testID="artist-movement-method"
        />
      )}
      <BusinessField
        label={t('quorvane.cash.description')}
        value={description}
        onChangeText={setTypedDescription}
        maxLength={500}
        multiline
        testID="artist-movement-description"
      />
      {isPayment && (
        <SwitchCard
          label={t('quorvane.cash.employee.add-cutoff')}
          hint={t('quorvane.cash.employee.add-cutoff-hint')}
          value={addCutoff}
          onChange={setAddCutoff}
          testID="artist-movement-cutoff"
        />
      )}
      {movesMoney && <ProofPhoto photo={photo} onPick={setPhoto} />}
      <SaveAndClose
        title={t(`quorvane.cash.employee.${kind}-save`)}
        save={save}
        isSaving={registering.isPending || tellOfMovement.isOpeningReceipt}
        error={registering.error}
        disabled={
          amount <= 0 ||
          !description.trim() ||
          artist.isPending ||
          // What is proposed may just have been paid.
          (typedAmount === null && owed.isFetching) ||
          // What is written down stays so, also for whoever comes back to this form.
          registering.isSuccess
        }
        testID="artist-movement-save"
      />
    </CashScreen>
  );
}

function balanceLabel(balance: number | null): TranslationKey {
  if (balance === null) return 'quorvane.cash.artist.balance';
  return balance < 0 ? 'quorvane.cash.artists.owes' : 'quorvane.cash.artists.owed-to';
}

const useStyles = makeStyles((colors) => ({ warning: { color: colors.warningText } }));
