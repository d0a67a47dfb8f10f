import { useMutation } from '@tanstack/react-query';

import type { TranslationKey } from '#/core/texts/translation-key';
import { PhoneTakenError } from '#/modules/auth';
import { useSaveProfile } from '#/queries/auth/use-save-profile';

type Outcome = 'ok' | 'phone-taken' | 'error';

export function useCompleteProfile() {
  const saveProfile = useSaveProfile();
  const { mutateAsync, isPending, isError } = useMutation({
    mutationFn: async (profile: { name: string; phone: string }): Promise<Outcome> => {
      try {
        await saveProfile(profile);
        return 'ok';
      } catch (error) {
        if (error instanceof PhoneTakenError) return 'phone-taken';
        throw error;
      }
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
