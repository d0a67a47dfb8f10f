import { useSegments } from 'expo-router';
import type { Tabs } from 'expo-router/js-tabs';
import { type ComponentProps, createElement, useEffect } from 'react';

import { browserStorage } from '#/platform/browser-storage';

type TabsProps = ComponentProps<typeof Tabs>;

/**
 * What lets the browser's buttons lead through the tabs as people went, and its keys through the tab that is open.
 * Takes the first screen of each tab.
 */
export function useBrowserTabs(
  firstScreens: Record<string, string>,
): Pick<TabsProps, 'backBehavior' | 'UNSTABLE_router' | 'screenLayout'> {
  const [, , tab, ...names] = useSegments() as string[];
  const screen = names.join('/');
  useEffect(() => {
    if (!tab || !screen) return;
    try {
      browserStorage('sessionStorage').setItem(keyOf(screen), tab);
    } catch {
      // A full storage only costs the tab of an address that is opened again.
    }
  }, [tab, screen]);
  return { backBehavior: 'fullHistory', UNSTABLE_router: keepTab(firstScreens), screenLayout: onlyInFront };
}

/** The other tabs lie behind the open one, where the keys would still reach them. */
const onlyInFront: TabsProps['screenLayout'] = ({ children, navigation, route }) => {
  const { routes, index } = navigation.getState();
  const isBehind = routes[index]?.key !== route.key;
  return createElement('div', { inert: isBehind, style: { display: 'contents' } }, children);
};

/** Several tabs can show a screen, and its address names none of them: it opens in the one that showed it last. */
function keepTab(firstScreens: Record<string, string>): TabsProps['UNSTABLE_router'] {
  return (router) => ({
    getRehydratedState(state, options) {
      const [open, ...others] = state.routes;
      // What an address gives is one tab, with the stack that it asks for.
      const screen = others.length === 0 && open?.state?.stale !== false && open?.state?.routes.at(-1);
      const tab = screen && browserStorage('sessionStorage').getItem(keyOf(screen.name));
      const first = tab && tab !== open?.name && firstScreens[tab];
      if (!first) return router.getRehydratedState(state, options);
      const routes = [{ name: first }, screen];
      return router.getRehydratedState({ routes: [{ name: tab, state: { routes } }] }, options);
    },
  });
}

/** The segments of an address leave out the `index` that the screen's name ends in. */
function keyOf(screen: string): string {
  return `quorvane.tab.${screen.replace(/\/index$/, '')}`;
}
