import { NotificationBell } from '#/features/notifications/notification-bell';
import { TabTitleScreen } from '#/features/shell/tab-title-screen';

export default function Home() {
  return <TabTitleScreen title="quorvane.tabs.home" right={<NotificationBell />} />;
}
