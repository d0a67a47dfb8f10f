import { Tabs } from 'expo-router/js-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useBrowserTabs } from '#/features/shell/browser-tabs';
import { ModeEntry } from '#/features/shell/mode-entry';
import { AppTabBar } from '#/features/shell/tab-bar/app-tab-bar';
import { companyHomeRoute, useBusinessModules } from '#/modules/accounts';

import { HeldBackContext } from './tab-stack-layout';
import { useClientModeEntry } from './use-client-mode-entry';

/** Each with its stack's first screen, in the order that they stand in. */
const personalTabs = {
  '(home)': 'index',
  '(discover)': 'discover',
  '(citas)': 'citas',
  '(profile)': 'profile',
};

/** The personal tabs, for whoever doesn't belong in company mode. */
export function TabsLayout() {
  const entry = useClientModeEntry();
  const browserTabs = useBrowserTabs(personalTabs);
  const insets = useSafeAreaInsets();
  const companyHome = companyHomeRoute(useBusinessModules());
  if (entry === 'enter-company') return <ModeEntry home={companyHome} />;
  const isHeldBack = entry !== 'client';
  return (
    <HeldBackContext value={isHeldBack}>
      <Tabs
        {...browserTabs}
        screenOptions={{
          headerShown: false,
          sceneStyle: { paddingLeft: insets.left, paddingRight: insets.right },
        }}
        tabBar={(props) => (isHeldBack ? null : <AppTabBar {...props} />)}
      >
        {Object.keys(personalTabs).map((tab) => (
          <Tabs.Screen key={tab} name={tab} />
        ))}
      </Tabs>
    </HeldBackContext>
  );
}
