import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

import { leaveAccount } from './leave-account';

/** Signs out and wipes the user's data from this device, also when the server can't be told. */
export function useSignOut() {
  const container = useContainer();
  return useMutation({ mutationFn: (_: void, { client }) => leaveAccount(container, client) });
}
