import { Stack } from 'expo-router';
import { createContext, type ReactNode, use } from 'react';

import { StartupPlaceholder } from '#/container/startup-placeholder';
import { FocusReturn } from '#/platform/focus-return';

/** Whether the screens wait until it is known that they may show. Their stacks keep where the link led meanwhile. */
export const HeldBackContext = createContext(false);

export function TabStackLayout() {
  return (
    <Stack
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => (
        <FocusReturn>
          <HeldBack>{children}</HeldBack>
        </FocusReturn>
      )}
    />
  );
}

function HeldBack({ children }: { children: ReactNode }) {
  return use(HeldBackContext) ? <StartupPlaceholder /> : children;
}
