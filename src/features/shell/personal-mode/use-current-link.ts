import { useGlobalSearchParams, usePathname, useRoute, useSegments } from 'expo-router';

import { linkTarget } from './link-target';

interface CurrentLink {
  pathname: string;
  /** The whole address, to come back to. */
  target: string;
  /** False for moments in which the router still tells of the page before. */
  isPersonal: boolean;
}

/** The address that the personal tabs are to show. */
export function useCurrentLink(areTabsShown: boolean): CurrentLink {
  const pathname = usePathname();
  const segments: string[] = useSegments();
  const params = useGlobalSearchParams();
  const routeParams = useRoute().params;
  // Until the tabs are drawn, the router holds the query of a link pushed within the app back for them.
  const all = areTabsShown ? params : { ...params, ...innermost(routeParams) };
  return { pathname, target: linkTarget(pathname, segments, all), isPersonal: segments.includes('(tabs)') };
}

function innermost(params: object | undefined): Record<string, string> {
  return params && 'params' in params ? innermost(params.params as object) : { ...params };
}
