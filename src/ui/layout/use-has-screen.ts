import { LinkingContext } from 'expo-router/react-navigation';
import { use } from 'react';

/** Tells whether an address leads to a screen of the app, as long as some features have none yet. */
export function useHasScreen(): (path: string) => boolean {
  const { options: linking } = use(LinkingContext);
  return (path) => {
    const root = linking?.getStateFromPath?.(path, linking.config)?.routes[0];
    return root?.state?.routes[0]?.name !== '+not-found';
  };
}
