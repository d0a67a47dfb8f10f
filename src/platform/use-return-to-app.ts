import { useEffect, useEffectEvent } from 'react';
import type { AppStateStatus } from 'react-native';

import { onReturnToApp } from './on-return-to-app';

/** Calls back whenever the app comes to the front again: see `onReturnToApp`. */
export function useReturnToApp(onReturn: (former: AppStateStatus, awayMs: number) => void): void {
  const latest = useEffectEvent(onReturn);
  useEffect(() => onReturnToApp((former, awayMs) => latest(former, awayMs)), []);
}
