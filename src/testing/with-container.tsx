import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { Container } from '#/container/create-container';
import { ContainerContext } from '#/container/use-container';

// React wants to know of what it draws in a test, also when it comes late.
notifyManager.setNotifyFunction((notify) => void act(notify));

/** What a hook or component needs around it: the services that it uses, and a query client of its own. */
export function withContainer(container: unknown) {
  // The timers of discarded results would outlive the test.
  const keep = { gcTime: Infinity };
  const client = new QueryClient({
    defaultOptions: { queries: { ...keep, retryDelay: 0 }, mutations: keep },
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>
      <ContainerContext value={container as Container}>{children}</ContainerContext>
    </QueryClientProvider>
  );
  return { client, wrapper };
}
