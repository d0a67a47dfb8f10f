import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { OnboardingState } from '#/modules/business-catalog';

const onboardingKey = (companyId: string) => ['onboarding', companyId];

/** What of the first steps people have seen on this device. */
export function useOnboardingState(companyId: string) {
  const { getOnboardingStateUseCase } = useContainer();
  return useQuery({
    queryKey: onboardingKey(companyId),
    queryFn: () => getOnboardingStateUseCase.execute(companyId),
    staleTime: Infinity,
    // It has a place of its own on the device. A second copy would hold what was read there at first.
    meta: { persist: false },
  });
}

export function useSaveOnboardingState(companyId: string) {
  const { saveOnboardingStateUseCase } = useContainer();
  const client = useQueryClient();
  return useMutation({
    mutationFn: (seen: Partial<OnboardingState>) => saveOnboardingStateUseCase.execute(companyId, seen),
    // Whoever closes a window is rid of it, also where the device keeps nothing.
    onMutate: (seen) => {
      client.setQueryData<OnboardingState>(
        onboardingKey(companyId),
        (state) => state && { ...state, ...seen },
      );
    },
  });
}
