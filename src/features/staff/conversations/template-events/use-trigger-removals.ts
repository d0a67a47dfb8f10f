import { useT } from '#/core/texts/use-t';
import { conversationsErrorKey } from '#/features/staff/conversations/data/conversations-error-key';
import { useDeleteTemplateTrigger } from '#/features/staff/conversations/data/use-trigger-writes';
import type { TemplateTrigger } from '#/modules/conversations';
import { useRemovals } from '#/ui/business/use-removals';

/** Stops a template from being offered with a service. */
export function useTriggerRemovals(companyId: string, templateId: string) {
  const t = useT();
  const { mutateAsync: remove } = useDeleteTemplateTrigger(companyId, templateId);
  return useRemovals({
    remove: ({ id }: TemplateTrigger) => remove(id),
    question: ({ serviceName: service, eventType }) => ({
      title: t('quorvane.conversations.events.remove-title'),
      message: t('quorvane.conversations.events.remove-body', {
        service,
        event: t(`quorvane.conversations.events.${eventType}`),
      }),
    }),
    errorKey: conversationsErrorKey,
  });
}
