import { useEffect, useEffectEvent } from 'react';
import type { AppStateStatus } from 'react-native';

import { onReturnToApp } from './on-return-to-app';

/** Calls back whenever the app comes to the front again, with the state that it comes from. */
export function useReturnToApp(onReturn: (former: AppStateStatus) => void): void {
  const latest = useEffectEvent(onReturn);
  useEffect(() => onReturnToApp((former) => latest(former)), []);
}
