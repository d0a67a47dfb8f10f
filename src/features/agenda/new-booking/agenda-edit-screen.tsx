import { type Href, Redirect } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';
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
  if (!access || !id) return <Redirect href={'/agenda' as Href} />;
  return <AgendaEditView access={access} id={id} date={dateParameter(date)} />;
}

function AgendaEditView({ access, id, date }: { access: AgendaAccess; id: string; date: string | null }) {
  const t = useT();
  const leave = useLeave();
  const { status, start, isOffline } = useEditBookingStart(access, id, date);
  if (status === 'locked') return <Redirect href={'/agenda' as Href} />;
  if (start) return <AgendaNewBooking access={access} start={start} />;
  return (
    <ScrollPage title={t('quorvane.agenda.edit.title')} testID="new-booking">
      {status === 'loading' ? (
        <Loading />
      ) : (
        <Notice
          icon={isOffline ? undefined : 'calendar-outline'}
          text={t(isOffline ? 'quorvane.agenda.load-failed' : 'quorvane.agenda.not-found')}
          testID="agenda-edit-missing"
        >
          <BusinessButton variant="secondary" title={t('quorvane.common.back')} onPress={leave} />
        </Notice>
      )}
    </ScrollPage>
  );
}
