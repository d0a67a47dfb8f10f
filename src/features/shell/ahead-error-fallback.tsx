import { type ErrorBoundaryProps, useIsFocused } from 'expo-router';

import { RouteErrorFallback } from './route-error-fallback';

/** For a screen that is drawn ahead: if that fails, it is told once somebody opens the screen. */
export function AheadErrorFallback(props: ErrorBoundaryProps) {
  return useIsFocused() && <RouteErrorFallback {...props} />;
}
