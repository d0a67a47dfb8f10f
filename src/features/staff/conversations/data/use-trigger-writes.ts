import { useContainer } from '#/container/use-container';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import type { TriggerEvent } from '#/modules/conversations';

import { refreshConversations } from './refresh-conversations';

interface AddedTriggers {
  serviceIds: string[];
  events: TriggerEvent[];
  defaultSelect: boolean;
}

/** Offers a template for each of the services at each of the events. */
export function useAddTemplateTriggers(companyId: string, templateId: string) {
  const { addTemplateTriggersUseCase, getTemplateTriggersUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ serviceIds, events, defaultSelect }: AddedTriggers) =>
      addTemplateTriggersUseCase.execute(companyId, templateId, serviceIds, events, defaultSelect),
    isDone: async ({ serviceIds, events, defaultSelect }) => {
      const triggers = await getTemplateTriggersUseCase.execute(companyId, templateId);
      const isThere = (serviceId: string, event: TriggerEvent) =>
        triggers.some(
          (trigger) =>
            trigger.serviceId === serviceId &&
            trigger.eventType === event &&
            trigger.defaultSelect === defaultSelect,
        );
      return serviceIds.every((id) => events.every((event) => isThere(id, event))) && triggers;
    },
    refresh: (client) => refreshConversations(client, companyId),
  });
}

export function useDeleteTemplateTrigger(companyId: string, templateId: string) {
  const { deleteTemplateTriggerUseCase, getTemplateTriggersUseCase } = useContainer();
  return useRefreshingWrite({
    send: (triggerId: string) => deleteTemplateTriggerUseCase.execute(companyId, triggerId),
    isDone: async (triggerId) =>
      (await getTemplateTriggersUseCase.execute(companyId, templateId)).every(({ id }) => id !== triggerId),
    refresh: (client) => refreshConversations(client, companyId),
  });
}
