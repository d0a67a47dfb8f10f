import { useNavigationState, useRoute } from 'expo-router/react-navigation';

/** Whether the screen is the first of its stack, so that there is nothing to go back to. */
export function useIsFirstScreen(): boolean {
  const { key } = useRoute();
  return useNavigationState(({ routes }) => routes[0]?.key === key);
}
