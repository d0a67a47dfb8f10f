import type { QueryClient } from '@tanstack/react-query';

import type { Container } from '#/container/create-container';

import { clearLocalUserState } from './clear-local-user-state';

type Services = Pick<Container, 'signOutUseCase' | 'sessionRepository'>;

let leaving: Promise<void> | null = null;

/** The one way out of an account, whatever the reason. Who asks while somebody is on the way out joins in. */
export function leaveAccount(services: Services, queryClient: QueryClient): Promise<void> {
  leaving ??= leave(services, queryClient).finally(() => {
    leaving = null;
  });
  return leaving;
}

async function leave(services: Services, queryClient: QueryClient): Promise<void> {
  try {
    await services.signOutUseCase.execute();
  } finally {
    await clearLocalUserState(services, queryClient);
  }
}

/** True while the tokens may be gone already and the screens still ask the server. */
export function isLeavingAccount(): boolean {
  return leaving !== null;
}
