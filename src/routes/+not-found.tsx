import { useFocusEffect } from 'expo-router';

import { StartupPlaceholder } from '#/container/startup-placeholder';
import { useShowFirstScreen } from '#/features/shell/use-show-first-screen';

export default function NotFound() {
  useFocusEffect(useShowFirstScreen());
  return <StartupPlaceholder />;
}
