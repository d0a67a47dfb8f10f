import { AccountSwitcherTitle } from '#/features/account/account-switcher-title';
import { TabTitleScreen } from '#/features/shell/tab-title-screen';

export default function MyBusiness() {
  return <TabTitleScreen title="quorvane.tabs.business" heading={<AccountSwitcherTitle />} />;
}
