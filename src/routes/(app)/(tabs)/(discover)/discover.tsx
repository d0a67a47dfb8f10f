import { TabTitleScreen } from '#/features/shell/tab-title-screen';

export default function Discover() {
  return <TabTitleScreen title="quorvane.tabs.discover" />;
}
