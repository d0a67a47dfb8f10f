import { useNavigationContainerRef } from 'expo-router';
import { useCallback } from 'react';

/**
 * Leads to the first screen that the guards allow now. Going back or to "/" does nothing where no screen lies beneath
 * and the app itself is closed to the user.
 */
export function useShowFirstScreen(): () => void {
  const navigation = useNavigationContainerRef();
  return useCallback(() => {
    const root = navigation.getRootState();
    const routes = root.routes.slice(0, 1).map(({ name, key }) => ({ name, key }));
    // With the keys that it has, the browser's back button finds its way.
    navigation.resetRoot({ ...root, index: 0, routes });
  }, [navigation]);
}
