import { type Href, useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

import { StartupPlaceholder } from '#/container/startup-placeholder';

/** Leads from the tabs of one mode to the other's: back to them where they lie beneath, which a redirect would mount again. */
export function ModeEntry({ home }: { home: Href }) {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo(home), [router, home]));
  return <StartupPlaceholder />;
}
