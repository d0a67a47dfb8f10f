import { useContainer } from '#/container/use-container';
import { settleWrite } from '#/core/query/settle-write';
import { useSettledWrite } from '#/core/query/use-settled-write';
import type { TriggerEvent } from '#/modules/conversations';

import { refreshConversations } from './refresh-conversations';

interface AddedTriggers {
  serviceIds: string[];
  events: TriggerEvent[];
  defaultSelect: boolean;
}

export function useAddTemplateTriggers(companyId: string, templateId: string) {
  const { addTemplateTriggersUseCase } = useContainer();
  return useSettledWrite({
    send: ({ serviceIds, events, defaultSelect }: AddedTriggers) =>
      addTemplateTriggersUseCase.execute(companyId, templateId, serviceIds, events, defaultSelect),
    refresh: (client) => refreshConversations(client, companyId),
  });
}

export function useDeleteTemplateTrigger(companyId: string, templateId: string) {
  const { deleteTemplateTriggerUseCase, getTemplateTriggersUseCase } = useContainer();
  return useSettledWrite({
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
