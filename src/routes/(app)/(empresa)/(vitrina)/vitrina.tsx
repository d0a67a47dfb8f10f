import { TabTitleScreen } from '#/features/shell/tab-title-screen';

export default function Showcase() {
  return <TabTitleScreen title="quorvane.tabs.showcase" />;
}
