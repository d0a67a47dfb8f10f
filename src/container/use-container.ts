import { createContext, use } from 'react';

import type { Container } from './create-container';

export const ContainerContext = createContext<Container | null>(null);

export function useContainer(): Container {
  const container = use(ContainerContext);
  if (!container) throw new Error('useContainer must be used within ContainerProvider');
  return container;
}
