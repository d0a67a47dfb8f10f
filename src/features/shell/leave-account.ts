import type { QueryClient } from '@tanstack/react-query';

import type { Container } from '#/container/create-container';

import { clearLocalUserState } from './clear-local-user-state';

let leaving: Promise<void> | null = null;

/** The one way out of an account, whatever the reason. Who asks while somebody is on the way out joins in. */
export function leaveAccount(
  signOutUseCase: Pick<Container['signOutUseCase'], 'execute'>,
  queryClient: QueryClient,
): Promise<void> {
  leaving ??= signOutUseCase
    .execute()
    .finally(() => clearLocalUserState(queryClient))
    .finally(() => {
      leaving = null;
    });
  return leaving;
}

/** True while the tokens may be gone already and the screens still ask the server. */
export function isLeavingAccount(): boolean {
  return leaving !== null;
}
