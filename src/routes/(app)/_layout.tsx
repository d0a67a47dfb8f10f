import { Stack } from 'expo-router';

import { FocusReturn } from '#/platform/focus-return';
import { centeredScreen } from '#/ui/layout/centered-screen';

export default function AppLayout() {
  return (
    <Stack
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <FocusReturn>{children}</FocusReturn>}
    >
      <Stack.Screen name="(tabs)" />
      <Stack.Screen name="new-post" options={centeredScreen} />
      <Stack.Screen name="edit-caption/[postId]" options={centeredScreen} />
    </Stack>
  );
}
