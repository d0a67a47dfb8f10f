import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

import { describeFailure } from './describe-failure';

/** Sends a sign-in code to an e-mail address. */
export function useRequestEmailCode() {
  const { requestEmailCodeUseCase } = useContainer();
  const { mutateAsync, isPending, error } = useMutation({
    mutationFn: (email: string) => requestEmailCodeUseCase.execute(email),
  });
  return {
    /** False when the code could not be sent. */
    requestCode: (email: string) =>
      mutateAsync(email).then(
        () => true,
        () => false,
      ),
    loading: isPending,
    ...describeFailure(error, 'quorvane.auth.error.send-code'),
  };
}
