import { TabTitleScreen } from '#/features/shell/tab-title-screen';

export default function Today() {
  return <TabTitleScreen title="quorvane.tabs.today" />;
}
