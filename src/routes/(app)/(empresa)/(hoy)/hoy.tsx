import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';
import { useAgendaDayView } from '#/features/agenda/day/use-agenda-day-view';
import { TabTitleScreen } from '#/features/shell/tab-title-screen';
import { useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import { Button } from '#/ui/kit/button';
import { IconButton } from '#/ui/kit/icon-button';

export default function Today() {
  const t = useT();
  const router = useRouter();
  const access = useAgendaAccess();
  const { today: date } = useCompanyClock();
  return (
    <TabTitleScreen
      title="quorvane.tabs.today"
      right={
        <IconButton
          icon="calendar-outline"
          label={t('quorvane.agenda.open-month')}
          onPress={() => router.push('/agenda')}
        />
      }
    >
      <Button
        title={t('quorvane.agenda.dashboard.see-day')}
        onPress={() => router.push({ pathname: '/agenda-day', params: { date } })}
      />
      {access && <DayAtHand access={access} date={date} />}
    </TabTitleScreen>
  );
}

/** Reads the day before anybody opens it. */
function DayAtHand({ access, date }: { access: AgendaAccess; date: string }) {
  useAgendaDayView(access, date);
  return null;
}
