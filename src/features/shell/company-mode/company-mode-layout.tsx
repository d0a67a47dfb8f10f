import { Tabs } from 'expo-router/js-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { StartupPlaceholder } from '#/container/startup-placeholder';
import { useBrowserTabs } from '#/features/shell/browser-tabs';
import { ModeEntry } from '#/features/shell/mode-entry';
import { AppTabBar } from '#/features/shell/tab-bar/app-tab-bar';
import { AppTabRail } from '#/features/shell/tab-bar/app-tab-rail';
import { useCompanyModulesSync } from '#/features/shell/use-company-modules-sync';
import { useAgendaRealtime } from '#/features/staff/agenda/data/use-agenda-realtime';
import { CashGate } from '#/features/staff/cash/gate/cash-gate';
import { HomeAhead } from '#/features/staff/today/home-ahead';
import { useAccountsStore, useActingCompanySession } from '#/modules/accounts';
import { useClientsAhead } from '#/queries/clients/use-clients-ahead';
import { useWindowClass } from '#/ui/layout/window-class';

import { companyTabs, hiddenTabs } from './company-tabs';
import { useCompanyAhead } from './use-company-ahead';
import { useCompanyRights } from './use-company-rights';
import { useRightsSync } from './use-rights-sync';

const firstScreens = Object.fromEntries(Object.entries(companyTabs).map(([tab, { first }]) => [tab, first]));

/** The tabs of whoever acts for a company: a bar below on phones, a rail at the side where there is room. */
export function CompanyModeLayout() {
  const session = useActingCompanySession();
  const isAccountKnown = useAccountsStore((state) => state.resolved);
  const rights = useCompanyRights();
  const hiddenRoutes = hiddenTabs(rights);
  const windowClass = useWindowClass();
  const insets = useSafeAreaInsets();
  const browserTabs = useBrowserTabs(firstScreens);
  useAgendaRealtime(session?.companyId ?? null);
  useCompanyModulesSync(session?.companyId ?? null);
  useRightsSync(session?.companyId ?? null);
  useClientsAhead();
  useCompanyAhead();

  if (!session) return isAccountKnown ? <ModeEntry home="/" /> : <StartupPlaceholder />;
  const hasRail = windowClass !== 'compact';
  return (
    <>
      <Tabs
        backBehavior="history"
        {...browserTabs}
        screenOptions={{
          headerShown: false,
          tabBarPosition: hasRail ? 'left' : 'bottom',
          sceneStyle: { paddingRight: insets.right },
        }}
        tabBar={(props) =>
          hasRail ? (
            <AppTabRail
              {...props}
              hiddenRoutes={hiddenRoutes}
              center="(hoy)"
              slim={windowClass === 'medium'}
            />
          ) : (
            <AppTabBar {...props} hiddenRoutes={hiddenRoutes} center="(hoy)" labeled />
          )
        }
      >
        {Object.keys(companyTabs).map((tab) => (
          <Tabs.Screen key={tab} name={tab} />
        ))}
      </Tabs>
      <HomeAhead key={`home ${session.companyId}`} />
      {rights.cash.gate && (
        <CashGate key={session.companyId} companyId={session.companyId} access={rights.cash} />
      )}
    </>
  );
}
