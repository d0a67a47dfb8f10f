import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { TranslationKey } from '#/core/texts/translation-key';
import { getGoogleIdToken } from '#/modules/auth';

import { useSignIn } from './use-sign-in';

export function useGoogleLogin() {
  const { loginWithGoogleUseCase } = useContainer();
  const signIn = useSignIn();
  const { mutateAsync, isPending, isError } = useMutation({
    mutationFn: async () => {
      const idToken = await getGoogleIdToken();
      return idToken !== null && signIn(() => loginWithGoogleUseCase.execute(idToken));
    },
  });
  const error: TranslationKey | null = isError ? 'quorvane.auth.error.google' : null;
  return {
    /** False when nobody was signed in. */
    loginWithGoogle: () => mutateAsync().catch(() => false),
    loading: isPending,
    error,
  };
}
