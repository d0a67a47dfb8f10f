import { type Href, Stack, useFocusEffect, useNavigation, useRouter } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';
import { type ReactNode, useCallback } from 'react';

import { FocusReturn } from '#/platform/focus-return';
import { CenteredScreen } from '#/ui/layout/centered-screen';

import { type CompanyTab, companyTabs, hasSubject, redirectFrom } from './company-tabs';
import { useCompanyRights } from './use-company-rights';

export function CompanyTabStack({ tab }: { tab: CompanyTab }) {
  const centered: readonly string[] = companyTabs[tab].centered;
  return (
    <Stack
      screenOptions={{
        headerShown: false,
        // Days, months and times follow a finger sideways: an iPhone must lead back from the screen's edge alone.
        gestureResponseDistance: { end: 40 },
      }}
      screenLayout={({ route, children }) => (
        <FocusReturn>
          <GuardedScreen tab={tab} screen={route.name} hasSubject={hasSubject(route.name, route.params)}>
            {centered.includes(route.name) ? <CenteredScreen>{children}</CenteredScreen> : children}
          </GuardedScreen>
        </FocusReturn>
      )}
    />
  );
}

interface GuardedScreenProps {
  tab: CompanyTab;
  screen: string;
  hasSubject: boolean;
  children: ReactNode;
}

/** Links and notices reach screens of hidden tabs too, and rights change while a screen is open. */
function GuardedScreen({ tab, screen, hasSubject, children }: GuardedScreenProps) {
  const { first } = companyTabs[tab];
  const rights = useCompanyRights();
  const redirect = redirectFrom(tab, screen, rights) ?? (hasSubject ? null : `/${first}`);
  if (!redirect) return children;
  if (screen === first) return <Departure to={redirect} />;
  // The first screen stays behind, for the next time that the tab is opened. If it is refused too, it leads on.
  const isFirstRefused = redirectFrom(tab, first, rights) !== null;
  return <Departure first={first} to={isFirstRefused || redirect === `/${first}` ? undefined : redirect} />;
}

/** Stands for a refused screen, which neither shows nor loads anything. Only the one in front moves the app. */
function Departure({ first, to }: { first?: string; to?: Href }) {
  const router = useRouter();
  const navigation = useNavigation();
  useFocusEffect(
    useCallback(() => {
      if (first) navigation.dispatch(StackActions.popTo(first));
      if (to) router.replace(to);
    }, [navigation, router, first, to]),
  );
  return null;
}
