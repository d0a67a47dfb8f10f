import { Tabs } from 'expo-router/js-tabs';

import { ModeEntry } from '#/features/shell/mode-entry';
import { AppTabBar } from '#/features/shell/tab-bar/app-tab-bar';
import { companyHomeRoute, useBusinessModules } from '#/modules/accounts';

import { HeldBackContext } from './tab-stack-layout';
import { useClientModeEntry } from './use-client-mode-entry';

/** The personal tabs, for whoever doesn't belong in company mode. */
export function TabsLayout() {
  const entry = useClientModeEntry();
  const companyHome = companyHomeRoute(useBusinessModules());
  if (entry === 'enter-company') return <ModeEntry home={companyHome} />;
  const isHeldBack = entry !== 'client';
  return (
    <HeldBackContext value={isHeldBack}>
      <Tabs
        screenOptions={{ headerShown: false }}
        tabBar={(props) => (isHeldBack ? null : <AppTabBar {...props} />)}
      >
        <Tabs.Screen name="(home)" />
        <Tabs.Screen name="(discover)" />
        <Tabs.Screen name="(citas)" />
        <Tabs.Screen name="(profile)" />
      </Tabs>
    </HeldBackContext>
  );
}
