import { type ReactNode, useEffect, useState } from 'react';

import type { Container } from './create-container';
import { StartupPlaceholder } from './startup-placeholder';
import { ContainerContext } from './use-container';

interface ContainerProviderProps {
  container: Container;
  /** Ends once the first screen can be drawn. */
  started: Promise<void>;
  children: ReactNode;
}

export function ContainerProvider({ container, started, children }: ContainerProviderProps) {
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    void started.then(() => setReady(true));
  }, [started]);

  useEffect(() => (isReady ? container.translationsSync.start() : undefined), [container, isReady]);

  if (!isReady) return <StartupPlaceholder />;
  return <ContainerContext value={container}>{children}</ContainerContext>;
}
