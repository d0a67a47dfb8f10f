import { useMutation, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { ClientProfile } from '#/modules/auth';
import { useSaveProfile } from '#/queries/auth/use-save-profile';
import { onlyDigits } from '#/ui/format/phone';

const PROFILE_QUERY_KEY = ['me', 'profile'];

export function useMyProfile() {
  const { getMyProfileUseCase } = useContainer();
  return useQuery({ queryKey: PROFILE_QUERY_KEY, queryFn: () => getMyProfileUseCase.execute() });
}

/** Runs until the profile has been read again. */
export function useUpdateMyProfile() {
  const { getMyProfileUseCase } = useContainer();
  const saveProfile = useSaveProfile();
  return useMutation({
    mutationFn: async (changes: { name?: string; phone?: string }, { client }) => {
      const newest = await getMyProfileUseCase.execute();
      const { name = newest.name ?? '', phone = onlyDigits(newest.phone ?? '') } = changes;
      await saveProfile({ name, phone });
      // What the server took stands, also when it can't be read again now.
      client.setQueryData<ClientProfile>(PROFILE_QUERY_KEY, (former) => former && { ...former, name, phone });
      await client.invalidateQueries({ queryKey: PROFILE_QUERY_KEY });
    },
  });
}
