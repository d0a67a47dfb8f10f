import { useContainer } from '#/container/use-container';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { TriggerEvent } from '#/modules/conversations';

import { refreshConversations } from './refresh-conversations';

interface AddedTriggers {
  serviceIds: string[];
  events: TriggerEvent[];
  defaultSelect: boolean;
}

export function useAddTemplateTriggers(companyId: string, templateId: string) {
  const { addTemplateTriggersUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ serviceIds, events, defaultSelect }: AddedTriggers) =>
      addTemplateTriggersUseCase.execute(companyId, templateId, serviceIds, events, defaultSelect),
    refresh: (client) => refreshConversations(client, companyId),
  });
}

export function useDeleteTemplateTrigger(companyId: string, templateId: string) {
  const { deleteTemplateTriggerUseCase, getTemplateTriggersUseCase } = useContainer();
  return useRefreshedWrite({
    send: (triggerId: string) =>
      settleWrite({
        asked: ['deleteTemplateTrigger', companyId, triggerId],
        send: () => deleteTemplateTriggerUseCase.execute(companyId, triggerId),
        isDone: async () =>
          (await getTemplateTriggersUseCase.execute(companyId, templateId)).every(
            ({ id }) => id !== triggerId,
          ),
      }),
    refresh: (client) => refreshConversations(client, companyId),
  });
}
