import { type ReactNode, useEffect, useState } from 'react';

import { API_BASE_URL } from '#/core/config';

import { createContainer } from './create-container';
import { startUp } from './start-up';
import { StartupPlaceholder } from './startup-placeholder';
import { ContainerContext } from './use-container';

export function ContainerProvider({ children }: { children: ReactNode }) {
  const [container] = useState(() => createContainer(API_BASE_URL));
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    void startUp(container).then(() => setReady(true));
  }, [container]);

  useEffect(() => (isReady ? container.translationsSync.start() : undefined), [container, isReady]);

  if (!isReady) return <StartupPlaceholder />;
  return <ContainerContext value={container}>{children}</ContainerContext>;
}
