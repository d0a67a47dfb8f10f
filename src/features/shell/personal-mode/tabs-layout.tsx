import { useFocusEffect, useRouter } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { useCallback } from 'react';

import { StartupPlaceholder } from '#/container/startup-placeholder';
import { AppTabBar } from '#/features/shell/tab-bar/app-tab-bar';
import { companyHomeRoute, useBusinessModules } from '#/modules/accounts';

import { useClientModeEntry } from './use-client-mode-entry';

/** The personal tabs, for whoever doesn't belong in company mode. */
export function TabsLayout() {
  const entry = useClientModeEntry();
  if (entry === 'enter-company') return <CompanyEntry />;
  if (entry !== 'client') return <StartupPlaceholder />;
  return (
    <Tabs screenOptions={{ headerShown: false }} tabBar={(props) => <AppTabBar {...props} />}>
      <Tabs.Screen name="(home)" />
      <Tabs.Screen name="(discover)" />
      <Tabs.Screen name="(citas)" />
      <Tabs.Screen name="(profile)" />
    </Tabs>
  );
}

function CompanyEntry() {
  const router = useRouter();
  const home = companyHomeRoute(useBusinessModules());
  // Goes back to the company's tabs where they lie beneath; a redirect would mount them a second time.
  useFocusEffect(useCallback(() => router.dismissTo(home), [router, home]));
  return <StartupPlaceholder />;
}
