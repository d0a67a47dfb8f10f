import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

/** For a service that is gone, and for whoever may not open its form. */
export function BackToServices() {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo('/my-services'), [router]));
  return null;
}
