import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, configure } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { Container } from '#/container/create-container';
import { ContainerContext } from '#/container/use-container';
import { retryUnlessMissing } from '#/core/query/retry-unless-missing';

// A busy machine takes its time.
configure({ asyncUtilTimeout: 10_000 });

// React wants to know of what it draws in a test, also when it comes late.
notifyManager.setNotifyFunction((notify) => void act(notify));

/** Of the app's services those that a test needs, each with the functions that it needs. */
type Fakes = { [Name in keyof Container]?: Partial<Container[Name]> };

/** What a hook or component needs around it: the services that it uses, and by default a query client of its own. */
export function withContainer(fakes: Fakes, client = quickClient()) {
  const container = fakes as Container;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>
      <ContainerContext value={container}>{children}</ContainerContext>
    </QueryClientProvider>
  );
  return { client, container, wrapper };
}

function quickClient(): QueryClient {
  // The timers of discarded results would outlive the test.
  const keep = { gcTime: Infinity };
  return new QueryClient({
    defaultOptions: { queries: { ...keep, retry: retryUnlessMissing, retryDelay: 0 }, mutations: keep },
  });
}
