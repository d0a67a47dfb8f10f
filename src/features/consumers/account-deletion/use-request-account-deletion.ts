import { useMutation, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { captureError } from '#/core/monitoring';
import { useI18nStore } from '#/core/texts/i18n-store';
import { t } from '#/core/texts/t';
import { leaveAccount } from '#/features/shared/account/leave-account';
import { type DeletionRequest, formatDeletionWhen } from '#/modules/account-deletion';
import { showAlert } from '#/ui/kit/show-alert';

/** What would go with the account, read anew each time that the page opens. */
export function useAccountDeletionPreview() {
  const { getAccountDeletionPreviewUseCase } = useContainer();
  return useQuery({
    queryKey: ['account-deletion', 'preview'],
    queryFn: () => getAccountDeletionPreviewUseCase.execute(),
    staleTime: 0,
    gcTime: 0,
    retry: false,
    meta: { persist: false },
  });
}

/** Asks for the deletion, which the server runs later, and signs out. */
export function useRequestAccountDeletion() {
  const container = useContainer();
  return useMutation({
    mutationFn: async (request: DeletionRequest, { client }) => {
      const { nextRunAt } = await container.requestAccountDeletionUseCase.execute(request);
      const date = formatDeletionWhen(nextRunAt ?? '', useI18nStore.getState().language);
      showAlert({
        title: t('quorvane.account-deletion.done-title'),
        message: t('quorvane.account-deletion.done-body', { date }),
        outlivesSignOut: true,
      });
      await leaveAccount(container, client).catch(captureError);
    },
  });
}
