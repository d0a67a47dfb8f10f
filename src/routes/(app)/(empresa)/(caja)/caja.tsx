import { TabTitleScreen } from '#/features/shell/tab-title-screen';

export default function Cash() {
  return <TabTitleScreen title="quorvane.tabs.cash" />;
}
