import { useContainer } from '#/container/use-container';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import { useLanguage } from '#/core/texts/use-t';
import {
  draftOfFlowMessage,
  findFlowMessage,
  flowContent,
  type FlowMessageSave,
} from '#/modules/conversations';

import { refreshConversations } from './refresh-conversations';

export function useSaveFlowMessage(companyId: string) {
  const { saveFlowMessageUseCase } = useContainer();
  const readMessage = useReadMessage(companyId);
  return useRefreshingWrite({
    send: (save: Omit<FlowMessageSave, 'companyId'>) =>
      saveFlowMessageUseCase.execute({ ...save, companyId }),
    isDone: async ({ key, language, kind, draft }) => {
      const message = await readMessage(key, language);
      const none = new Set<string>();
      return (
        message !== null &&
        message.isOverridden &&
        flowContent(kind, draftOfFlowMessage(message), none) === flowContent(kind, draft, none)
      );
    },
    refresh: (client) => refreshConversations(client, companyId),
  });
}

/** Goes back to the platform's text in one language. */
export function useResetFlowMessage(companyId: string) {
  const { resetFlowMessageUseCase } = useContainer();
  const readMessage = useReadMessage(companyId);
  return useRefreshingWrite({
    send: ({ key, language }: { key: string; language: string }) =>
      resetFlowMessageUseCase.execute(companyId, key, language),
    isDone: async ({ key, language }) => (await readMessage(key, language))?.isOverridden === false,
    refresh: (client) => refreshConversations(client, companyId),
  });
}

function useReadMessage(companyId: string) {
  const { syncFlowsUseCase } = useContainer();
  const uiLanguage = useLanguage();
  return async (key: string, language: string) =>
    findFlowMessage(await syncFlowsUseCase.execute(companyId, language, uiLanguage), key);
}
