import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { agendaNote } from '#/features/staff/agenda/data/agenda-note';
import { useAgendaCurrency } from '#/features/staff/agenda/data/use-agenda-currency';
import type { AgendaAccess, BookingStart } from '#/modules/agenda';
import { announce } from '#/platform/announce';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { dayInText } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { ScrollPage } from '#/ui/layout/scroll-page';
import { useLeave } from '#/ui/layout/use-leave';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { ArtistChoice } from './artist-choice';
import { ClientChoice } from './client-choice';
import { DiscountChoice } from './discount-choice';
import { PriceCard } from './price-card';
import { ServiceChoice } from './service-choice';
import { TimeChoice } from './time-choice';
import { type NewBookingForm, useNewBooking } from './use-new-booking';

interface AgendaNewBookingProps {
  access: AgendaAccess;
  start: BookingStart;
}

/** Books a visit, adds a service to one, or changes a booking. Each choice opens the next. */
export function AgendaNewBooking({ access, start }: AgendaNewBookingProps) {
  const t = useT();
  const { companyId } = access.owner;
  const currency = useAgendaCurrency(companyId);
  const form = useNewBooking(access, start);
  const note = agendaNote(access, form.isOffline);
  const { isEditing, isChaining } = form;
  const newTitle = isChaining ? 'quorvane.agenda.new.add-title' : 'quorvane.agenda.new.title';
  const title = t(isEditing ? 'quorvane.agenda.edit.title' : newTitle);
  if (form.created) {
    return (
      <ScrollPage title={title} testID="new-booking">
        <Done form={form} created={form.created} />
      </ScrollPage>
    );
  }
  return (
    <ScrollPage title={title} testID="new-booking">
      {note && <OfflineStrip text={t(note)} testID="agenda-offline" />}
      {/* TalkBack would read all its texts as one. */}
      <View importantForAccessibility="no" style={styles.sections} testID="new-booking">
        <ClientChoice companyId={companyId} form={form} />
        <ArtistChoice form={form} />
        {form.employeeId && <ServiceChoice form={form} currency={currency} />}
        {form.serviceId && form.catalog.data && <TimeChoice form={form} />}
        {/* What a booking costs once packages are taken off, its own page tells. */}
        {!isEditing && <PriceCard price={form.price} currency={currency} />}
        <DiscountChoice form={form} currency={currency} />
        {form.startMinutes !== null && (
          <BusinessField
            value={form.description}
            onChangeText={form.setDescription}
            placeholder={t('quorvane.agenda.new.notes')}
            multiline
            maxLength={1000}
            testID="new-booking-notes"
          />
        )}
        <BusinessButton
          title={t(isEditing ? 'quorvane.common.save' : 'quorvane.agenda.new.save')}
          disabled={!form.isReady}
          loading={form.isSaving}
          onPress={form.save}
          testID="new-booking-save"
        />
      </View>
    </ScrollPage>
  );
}

interface DoneProps {
  form: NewBookingForm;
  created: NonNullable<NewBookingForm['created']>;
}

function Done({ form, created }: DoneProps) {
  const t = useT();
  const language = useLanguage();
  const leave = useLeave();
  const colors = useColors();
  const title = t('quorvane.agenda.new.done');
  const day = dayInText(created.date, language);
  const moved = created.wasMoved ? t('quorvane.agenda.new.visit-moved', { day }) : '';
  useEffect(() => announce(moved ? `${title}. ${moved}` : title), [title, moved]);
  return (
    <View style={styles.done} testID="new-booking-done">
      <Ionicons aria-hidden name="checkmark-circle" size={72} color={colors.success} />
      <AppText role="heading" variant="heading">
        {title}
      </AppText>
      {moved && <AppText style={styles.moved}>{moved}</AppText>}
      <View style={styles.doneButtons}>
        <BusinessButton
          variant="secondary"
          title={t('quorvane.agenda.new.add-another')}
          onPress={form.addAnother}
          testID="new-booking-add-another"
        />
        <BusinessButton title={t('quorvane.common.done')} onPress={leave} testID="new-booking-finish" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: spacing.md },
  done: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md },
  moved: { textAlign: 'center' },
  doneButtons: { alignSelf: 'stretch', gap: spacing.md, marginTop: spacing.lg },
});
