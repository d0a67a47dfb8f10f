import { AccountSwitcherTitle } from '#/features/shell/accounts/account-switcher-title';
import { TabTitleScreen } from '#/features/shell/tab-title-screen';

export default function MyBusiness() {
  return <TabTitleScreen title={<AccountSwitcherTitle />} />;
}
