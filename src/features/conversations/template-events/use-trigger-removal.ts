import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useDeleteTemplateTrigger } from '#/features/conversations/data/use-trigger-writes';
import type { TemplateTrigger } from '#/modules/conversations';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';

/** Stops a template from being offered with a service, once somebody has confirmed it. */
export function useTriggerRemoval(companyId: string, templateId: string) {
  const t = useT();
  const removal = useDeleteTemplateTrigger(companyId, templateId);
  const [leavingIds, setLeavingIds] = useState<readonly string[]>([]);

  const remove = async (triggerId: string) => {
    setLeavingIds((ids) => [...ids, triggerId]);
    await removal.mutateAsync(triggerId).catch(() => {});
    setLeavingIds((ids) => ids.filter((id) => id !== triggerId));
  };

  return {
    confirm: ({ id, serviceName, eventType }: TemplateTrigger) =>
      confirmDeletion({
        title: t('quorvane.conversations.events.remove-title'),
        message: t('quorvane.conversations.events.remove-body', {
          service: serviceName,
          event: t(`quorvane.conversations.events.${eventType}`),
        }),
        onDelete: () => void remove(id),
      }),
    isLeaving: ({ id }: TemplateTrigger) => leavingIds.includes(id),
    /** Why the last one is still there. */
    error: removal.error,
  };
}
