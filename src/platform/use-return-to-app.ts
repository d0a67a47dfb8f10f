import { useEffect, useEffectEvent } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** Calls back whenever the app comes to the front again, with the state that it comes from. */
export function useReturnToApp(onReturn: (former: AppStateStatus) => void): void {
  const latest = useEffectEvent(onReturn);
  useEffect(() => {
    let former = AppState.currentState;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && former !== 'active') latest(former);
      former = state;
    });
    return () => subscription.remove();
  }, []);
}
