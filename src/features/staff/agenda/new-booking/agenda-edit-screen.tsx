import { Redirect } from 'expo-router';
import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { STATUS_LABELS } from '#/features/staff/agenda/booking/booking-texts';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import type { AgendaAccess } from '#/modules/agenda';
import { dateParameter } from '#/ui/format/address-parameters';
import { BusinessButton } from '#/ui/business/business-button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { ScrollPage } from '#/ui/layout/scroll-page';
import { useLeave } from '#/ui/layout/use-leave';

import { AgendaNewBooking } from './agenda-new-booking';
import { useEditBookingStart } from './use-edit-booking-start';

interface AgendaEditScreenProps {
  id?: string;
  /** The booking's. */
  date?: string;
}

export function AgendaEditScreen({ id, date }: AgendaEditScreenProps) {
  const access = useAgendaAccess();
  if (!access || !id) return <Redirect href={'/agenda'} />;
  return <AgendaEditView access={access} id={id} date={dateParameter(date)} />;
}

function AgendaEditView({ access, id, date }: { access: AgendaAccess; id: string; date: string | null }) {
  const t = useT();
  const leave = useLeave();
  const { status, start, bookingStatus, isOffline } = useEditBookingStart(access, id, date);
  const [wasOpen, setWasOpen] = useState(false);
  if (status === 'ready' && !wasOpen) setWasOpen(true);

  if (status === 'locked' && !wasOpen) return <Redirect href={'/agenda'} />;
  if (status === 'ready' && start) return <AgendaNewBooking access={access} start={start} />;
  const missingText = isOffline ? 'quorvane.agenda.load-failed' : 'quorvane.agenda.not-found';
  return (
    <ScrollPage title={t('quorvane.agenda.edit.title')} testID="new-booking">
      {status === 'loading' ? (
        <Loading />
      ) : (
        <Notice
          icon={isOffline && !bookingStatus ? undefined : 'calendar-outline'}
          // Whoever was changing it hears that others have cancelled it, or marked how it ended.
          text={t(bookingStatus ? STATUS_LABELS[bookingStatus] : missingText)}
          testID="agenda-edit-missing"
        >
          <BusinessButton variant="secondary" title={t('quorvane.common.back')} onPress={leave} />
        </Notice>
      )}
    </ScrollPage>
  );
}
