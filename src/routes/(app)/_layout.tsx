import { Stack } from 'expo-router';

import { FocusReturn } from '#/platform/focus-return';
import { CenteredScreen } from '#/ui/layout/centered-screen';

const CENTERED = ['new-post', 'edit-caption/[postId]'];

export default function AppLayout() {
  return (
    <Stack
      screenOptions={{ headerShown: false }}
      screenLayout={({ route, children }) => (
        <FocusReturn>
          {CENTERED.includes(route.name) ? <CenteredScreen>{children}</CenteredScreen> : children}
        </FocusReturn>
      )}
    >
      <Stack.Screen name="(tabs)" />
    </Stack>
  );
}
