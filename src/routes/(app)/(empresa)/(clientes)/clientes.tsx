import { TabTitleScreen } from '#/features/shell/tab-title-screen';

export default function Clients() {
  return <TabTitleScreen title="quorvane.tabs.clients" />;
}
