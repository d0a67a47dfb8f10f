import { NotificationBell } from '#/features/notifications/notification-bell';
import { TabTitleScreen } from '#/features/shell/tab-title-screen';
import { StoriesBar } from '#/features/stories/stories-bar';
import { useFollowingStories } from '#/features/stories/use-following-stories';

export default function Home() {
  const { data: stories = [] } = useFollowingStories();
  return (
    <TabTitleScreen title="quorvane.tabs.home" right={<NotificationBell />}>
      <StoriesBar groups={stories} />
    </TabTitleScreen>
  );
}
