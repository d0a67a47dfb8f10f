import { useMutation } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { useContainer } from '#/container/use-container';
import type { TranslationKey } from '#/core/texts/translation-key';
import { getAppleCredential, isAppleSignInAvailable } from '#/platform/apple-sign-in';

import { useSignIn } from './use-sign-in';

export function useAppleLogin() {
  const { loginWithAppleUseCase } = useContainer();
  const signIn = useSignIn();
  const [available, setAvailable] = useState(false);

  useEffect(() => {
    let isGone = false;
    isAppleSignInAvailable().then(
      (isAvailable) => {
        if (!isGone) setAvailable(isAvailable);
      },
      () => {},
    );
    return () => {
      isGone = true;
    };
  }, []);

  const { mutateAsync, isPending, isError } = useMutation({
    mutationFn: async () => {
      const credential = await getAppleCredential();
      if (!credential) return false;
      const { identityToken, fullName, authorizationCode } = credential;
      return signIn(() => loginWithAppleUseCase.execute(identityToken, fullName, authorizationCode));
    },
  });
  const error: TranslationKey | null = isError ? 'quorvane.auth.error.apple' : null;
  return {
    available,
    /** False when nobody was signed in. */
    loginWithApple: () => mutateAsync().catch(() => false),
    loading: isPending,
    error,
  };
}
