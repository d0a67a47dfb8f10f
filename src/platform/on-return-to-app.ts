import { AppState, type AppStateStatus } from 'react-native';

/**
 * Calls back whenever the app comes to the front again, with the state that it comes from and how long it was away.
 * Gives the function that ends it.
 */
export function onReturnToApp(listener: (former: AppStateStatus, awayMs: number) => void): () => void {
  let former = AppState.currentState;
  let leftAt = Date.now();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && former !== 'active') {
      noticeTimeZone();
      listener(former, Date.now() - leftAt);
    }
    if (former === 'active') leftAt = Date.now();
    former = state;
  });
  return () => subscription.remove();
}

/**
 * People travel while the app sleeps, and the engine of phones keeps the time zone of the dates that it has seen. Many
 * others, long past, have it look again.
 */
function noticeTimeZone(): void {
  for (let count = 0; count < 99; count++) new Date(Math.random() * 1e12).getHours();
}
