import { AppState, type AppStateStatus } from 'react-native';

/**
 * Calls back whenever the app comes to the front again, with the state that it comes from. Gives the function that ends
 * it.
 */
export function onReturnToApp(listener: (former: AppStateStatus) => void): () => void {
  let former = AppState.currentState;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && former !== 'active') listener(former);
    former = state;
  });
  return () => subscription.remove();
}
