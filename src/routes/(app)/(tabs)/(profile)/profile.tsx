import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { AccountSwitcherTitle } from '#/features/account/account-switcher-title';
import { NotificationBell } from '#/features/notifications/notification-bell';
import { TabTitleScreen } from '#/features/shell/tab-title-screen';
import { Button } from '#/ui/kit/button';

export default function Profile() {
  const t = useT();
  const router = useRouter();
  return (
    <TabTitleScreen
      title="quorvane.tabs.profile"
      heading={<AccountSwitcherTitle />}
      right={<NotificationBell />}
    >
      <Button
        title={t('quorvane.company.edit-profile')}
        variant="secondary"
        onPress={() => router.push('/edit-profile')}
      />
      <Button
        title={t('quorvane.settings.title')}
        variant="secondary"
        onPress={() => router.push('/settings')}
      />
    </TabTitleScreen>
  );
}
