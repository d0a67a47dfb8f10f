import { useFocusEffect } from 'expo-router';

import { StartupPlaceholder } from '#/container/startup-placeholder';
import { useShowFirstScreen } from '#/features/shared/account/use-show-first-screen';

export default function NotFound() {
  useFocusEffect(useShowFirstScreen());
  return <StartupPlaceholder />;
}
