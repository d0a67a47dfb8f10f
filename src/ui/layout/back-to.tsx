import { type Href, useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

/** In place of a form whose record is gone, or that people may not open: leads back to its list. */
export function BackTo({ list }: { list: Href }) {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo(list), [router, list]));
  return null;
}
