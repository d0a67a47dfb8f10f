import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import { useEffect } from 'react';

/** Lets the first screen be drawn before it is uncovered. */
const SPLASH_HIDE_DELAY_MS = 100;
/** Whatever start-up waits for, nobody looks at the splash longer than this. */
const SPLASH_MAX_MS = 6000;

export function holdSplash(): void {
  preventAutoHideAsync().catch(() => {});
}

export function useSplashSafetyNet(): void {
  useEffect(() => hideSplashIn(SPLASH_MAX_MS), []);
}

export function useSplashRelease(isReady: boolean): void {
  useEffect(() => (isReady ? hideSplashIn(SPLASH_HIDE_DELAY_MS) : undefined), [isReady]);
}

function hideSplashIn(delay: number): () => void {
  const timer = setTimeout(() => hideAsync().catch(() => {}), delay);
  return () => clearTimeout(timer);
}
