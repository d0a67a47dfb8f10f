import { useRouter } from 'expo-router';

import { useLeave } from '#/ui/layout/use-leave';

/** Leaves a screen above the tabs. Whoever opened the address itself has nothing to go back to. */
export function useClose(): () => void {
  const router = useRouter();
  return useLeave(() => (router.canGoBack() ? router.back() : router.replace('/')));
}
