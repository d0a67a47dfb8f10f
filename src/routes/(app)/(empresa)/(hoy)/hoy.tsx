import { type Href, useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { TabTitleScreen } from '#/features/shell/tab-title-screen';
import { useCompanyClock } from '#/modules/accounts';
import { Button } from '#/ui/kit/button';
import { IconButton } from '#/ui/kit/icon-button';
import { useHasScreen } from '#/ui/layout/use-has-screen';

export default function Today() {
  const t = useT();
  const router = useRouter();
  const hasMonth = useHasScreen()('/agenda');
  const { today: date } = useCompanyClock();
  return (
    <TabTitleScreen
      title="quorvane.tabs.today"
      right={
        hasMonth && (
          <IconButton
            icon="calendar-outline"
            label={t('quorvane.agenda.open-month')}
            onPress={() => router.push('/agenda' as Href)}
          />
        )
      }
    >
      <Button
        title={t('quorvane.agenda.dashboard.see-day')}
        onPress={() => router.push({ pathname: '/agenda-day', params: { date } })}
      />
    </TabTitleScreen>
  );
}
