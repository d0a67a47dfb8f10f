import { useMutation } from '@tanstack/react-query';
import { useNavigationContainerRef } from 'expo-router';
import { LinkingContext } from 'expo-router/react-navigation';
import { use } from 'react';

import { useContainer } from '#/container/use-container';
import { useAccountsStore } from '#/modules/accounts';

import { modeHomeRoute } from './mode-home-route';

/** Switches to the company of the id given, or with null to the personal account, and leads to its home. */
export function useSwitchAccount({ destination }: { destination?: string } = {}) {
  const { switchAccountUseCase } = useContainer();
  const startAfreshAt = useStartAfresh();
  return useMutation({
    mutationFn: async (companyId: string | null) => {
      const { active, companySession } = await switchAccountUseCase.execute(companyId);
      useAccountsStore.getState().setActive(active, companySession);
      startAfreshAt(destination ?? modeHomeRoute(active, companySession));
    },
  });
}

/** Opens an address without any screen from before: a form left open there would save into the new account. */
function useStartAfresh() {
  const navigation = useNavigationContainerRef();
  const { options: linking } = use(LinkingContext);
  return (path: string) => {
    const root = navigation.getRootState();
    const state = linking?.getStateFromPath?.(path, linking.config)?.routes[0]?.state;
    // With the keys that it has, the layout around the app stays, and the browser's back button finds its way.
    const routes = root.routes.slice(0, 1).map(({ name, key }) => ({ name, key, state }));
    navigation.resetRoot({ ...root, index: 0, routes });
  };
}
