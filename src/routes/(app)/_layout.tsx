import { Stack } from 'expo-router';

import { centeredScreen } from '#/ui/layout/centered-screen';

export default function AppLayout() {
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="(tabs)" />
      <Stack.Screen name="new-post" options={centeredScreen} />
      <Stack.Screen name="edit-caption/[postId]" options={centeredScreen} />
    </Stack>
  );
}
