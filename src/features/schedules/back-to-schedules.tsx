import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

/** In place of a form whose record is gone. */
export function BackToSchedules() {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo('/horarios'), [router]));
  return null;
}
