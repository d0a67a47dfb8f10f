import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Whether the app is what people see: neither another app nor another tab of the browser. */
export function useIsInFront(): boolean {
  return useSyncExternalStore(listen, () => AppState.currentState !== 'background');
}

function listen(onChange: () => void): () => void {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}
