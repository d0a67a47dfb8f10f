import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { showSession } from '#/features/account/show-session';
import type { TranslationKey } from '#/core/texts/translation-key';
import { PhoneTakenError } from '#/modules/auth';

type Outcome = 'ok' | 'phone-taken' | 'error';

export function useCompleteProfile() {
  const { completeProfileUseCase, sessionRepository } = useContainer();
  const { mutateAsync, isPending, isError } = useMutation({
    mutationFn: async ({ name, phone }: { name: string; phone: string }): Promise<Outcome> => {
      try {
        await completeProfileUseCase.execute(name, phone);
      } catch (error) {
        if (error instanceof PhoneTakenError) return 'phone-taken';
        throw error;
      }
      showSession(sessionRepository);
      return 'ok';
    },
  });
  const error: TranslationKey | null = isError ? 'quorvane.auth.error.save-profile' : null;
  return {
    completeProfile: (name: string, phone: string) =>
      mutateAsync({ name, phone }).catch((): Outcome => 'error'),
    loading: isPending,
    error,
  };
}
