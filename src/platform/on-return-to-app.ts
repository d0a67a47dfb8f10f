import { AppState, type AppStateStatus } from 'react-native';

/**
 * Calls back whenever the app comes to the front again, with the state that it comes from and how long it was away.
 * Gives the function that ends it.
 */
export function onReturnToApp(listener: (former: AppStateStatus, awayMs: number) => void): () => void {
  let former = AppState.currentState;
  let leftAt = Date.now();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && former !== 'active') listener(former, Date.now() - leftAt);
    if (former === 'active') leftAt = Date.now();
    former = state;
  });
  return () => subscription.remove();
}
