import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { TranslationKey } from '#/core/texts/translation-key';
import { describeFailure } from '#/queries/auth/describe-failure';

import { useSignIn } from './use-sign-in';

const INVALID_CODE: TranslationKey = 'quorvane.auth.error.invalid-code';

/** Signs in with the code that was sent to an e-mail address. */
export function useVerifyEmailCode() {
  const { verifyEmailCodeUseCase } = useContainer();
  const signIn = useSignIn();
  const { mutateAsync, isPending, error, data } = useMutation({
    mutationFn: ({ email, code }: { email: string; code: string }) =>
      signIn(() => verifyEmailCodeUseCase.execute(email, code)),
  });
  return {
    /** False when nobody was signed in. */
    verifyCode: (email: string, code: string) => mutateAsync({ email, code }).catch(() => false),
    loading: isPending,
    ...(data === false ? { error: INVALID_CODE } : describeFailure(error, 'quorvane.auth.error.generic')),
  };
}
