import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { UnknownOutcomeError } from '#/core/query/settle-write';
import { useT } from '#/core/texts/use-t';
import { type AgendaAccess, type EmployeeSet, hasEmployee } from '#/modules/agenda';
import { useOtherDays } from '#/queries/agenda/use-other-days';
import { useCreateBooking } from '#/queries/agenda/use-save-booking';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { ButtonRow } from '#/ui/business/button-row';
import { ChipPicker } from '#/ui/business/chip-picker';
import { LabelledField } from '#/ui/business/labelled-field';
import { timeParameter } from '#/ui/format/address-parameters';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import type { BillingContext } from './use-billing-context';

interface AddVisitServiceProps {
  access: AgendaAccess;
  visit: { group: string; date: string; clientId: string };
  /** A time of day, perhaps with its seconds; empty when none suggests itself. */
  defaultStart: string;
  context: BillingContext;
  /** Whom the person may book. */
  bookable: EmployeeSet;
  onDone: () => void;
}

/** Adds what the client took besides. */
export function AddVisitService(props: AddVisitServiceProps) {
  const { access, visit, defaultStart, context, bookable, onDone } = props;
  const t = useT();
  const { serviceName } = context;
  const offering = context.offering.filter(({ id }) => hasEmployee(bookable, id));
  const [chosenEmployee, setEmployee] = useState<string | null>(null);
  const [serviceId, setService] = useState<string | null>(null);
  const [startTime, setStartTime] = useState(defaultStart.slice(0, 5));
  const [description, setDescription] = useState('');
  const creation = useCreateBooking(access);
  const isOnOneDay = useOtherDays(access.owner, visit).size === 0;
  const oneAtATime = useOneAtATime();

  const employee = offering.length === 1 ? offering[0] : offering.find(({ id }) => id === chosenEmployee);
  const service = employee?.services.find((one) => one.serviceId === serviceId);
  const canAdd = service !== undefined && timeParameter(startTime) !== null;
  const add = async () => {
    const { group, date, clientId } = visit;
    const { durationMinutes } = service!;
    const booking = {
      clientId,
      date,
      employeeId: employee!.id,
      serviceId: service!.serviceId,
      startTime,
      durationMinutes,
      description: description.trim() || null,
      promotionRuleIds: [],
    };
    try {
      await creation.mutateAsync({ booking, bookingGroupId: group });
      onDone();
    } catch {
      // Told below.
    }
  };
  const failure =
    creation.error instanceof UnknownOutcomeError
      ? 'quorvane.common.unknown-outcome'
      : 'quorvane.cash.charge.add-failed';
  const card = { title: t('quorvane.cash.charge.add-service'), style: styles.form, testID: 'charge-add' };
  if (!isOnOneDay) {
    return (
      <BusinessCard {...card}>
        <AppText>{t('quorvane.cash.charge.add-elsewhere')}</AppText>
        <BusinessButton variant="secondary" title={t('quorvane.common.close')} onPress={onDone} />
      </BusinessCard>
    );
  }
  return (
    <BusinessCard {...card}>
      <LabelledField label={t('quorvane.agenda.artist')}>
        <ChipPicker
          options={offering}
          selectedId={employee?.id ?? null}
          onSelect={(id) => {
            setEmployee(id);
            setService(null);
          }}
          placeholder={t('quorvane.staff-waitlist.add.search-artist')}
          testID="charge-add-artist"
        />
      </LabelledField>
      {employee && (
        <LabelledField label={t('quorvane.cash.charge.service')}>
          <ChipPicker
            options={employee.services.map((one) => ({
              id: one.serviceId,
              name: serviceName(one.serviceId),
            }))}
            selectedId={serviceId}
            onSelect={setService}
            placeholder={t('quorvane.staff-waitlist.add.search-service')}
            resetKey={employee.id}
            testID="charge-add-service"
          />
        </LabelledField>
      )}
      <BusinessField
        label={t('quorvane.cash.charge.start-time')}
        value={startTime}
        onChangeText={setStartTime}
        placeholder={t('quorvane.cash.charge.time-placeholder')}
        keyboardType="numbers-and-punctuation"
        maxLength={5}
        testID="charge-add-time"
      />
      <BusinessField
        value={description}
        onChangeText={setDescription}
        placeholder={t('quorvane.cash.charge.description')}
        multiline
        maxLength={300}
        testID="charge-add-description"
      />
      {creation.isError && <FailureText>{t(failure)}</FailureText>}
      <ButtonRow wraps>
        <BusinessButton
          variant="secondary"
          title={t('quorvane.common.cancel')}
          disabled={creation.isPending}
          onPress={onDone}
          testID="charge-add-cancel"
        />
        <BusinessButton
          title={t('quorvane.common.add')}
          disabled={!canAdd}
          loading={creation.isPending}
          onPress={() => void oneAtATime(add)}
          testID="charge-add-save"
        />
      </ButtonRow>
    </BusinessCard>
  );
}

const styles = StyleSheet.create({ form: { gap: 14 } });
