import type { QueryClient } from '@tanstack/react-query';

import type { Container } from '#/container/create-container';
import { oweWipe } from '#/core/query/clear-user-data';

import { clearLocalUserState } from './clear-local-user-state';

let leaving: Promise<void> | null = null;

/** The one way out of an account, whatever the reason. Who asks while somebody is on the way out joins in. */
export function leaveAccount(
  signOutUseCase: Pick<Container['signOutUseCase'], 'execute'>,
  queryClient: QueryClient,
): Promise<void> {
  leaving ??= leave(signOutUseCase, queryClient).finally(() => {
    leaving = null;
  });
  return leaving;
}

async function leave(
  signOutUseCase: Pick<Container['signOutUseCase'], 'execute'>,
  queryClient: QueryClient,
): Promise<void> {
  await oweWipe();
  try {
    await signOutUseCase.execute();
  } finally {
    await clearLocalUserState(queryClient);
  }
}

/** True while the tokens may be gone already and the screens still ask the server. */
export function isLeavingAccount(): boolean {
  return leaving !== null;
}
