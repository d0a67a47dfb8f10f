import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { TabTitleScreen } from '#/features/shell/tab-title-screen';
import { useCompanyClock } from '#/modules/accounts';
import { Button } from '#/ui/kit/button';
import { IconButton } from '#/ui/kit/icon-button';

export default function Today() {
  const t = useT();
  const router = useRouter();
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
    </TabTitleScreen>
  );
}
