import { useContainer } from '#/container/use-container';
import { changesBetween } from '#/core/changes-between';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import { useLanguage } from '#/core/texts/use-t';
import {
  draftOfFlowMessage,
  findFlowMessage,
  flowContent,
  type FlowMessageDraft,
  type FlowMessageSave,
} from '#/modules/conversations';

import { refreshConversations } from './refresh-conversations';

interface FlowMessageChange extends Omit<FlowMessageSave, 'companyId'> {
  /** What it was changed from: the rest stays as others have left it. */
  shown: FlowMessageDraft;
}

export function useSaveFlowMessage(companyId: string) {
  const { saveFlowMessageUseCase } = useContainer();
  const readMessage = useReadMessage(companyId);
  return useRefreshingWrite({
    send: async ({ shown, draft, ...save }: FlowMessageChange) => {
      const newest = await readMessage(save.key, save.language);
      const texts = { ...draft, ...(newest && draftOfFlowMessage(newest)), ...changesBetween(shown, draft) };
      await saveFlowMessageUseCase.execute({ ...save, companyId, draft: texts });
    },
    isDone: async ({ key, language, kind, shown, draft }) => {
      const message = await readMessage(key, language);
      if (!message?.isOverridden) return false;
      const texts = draftOfFlowMessage(message);
      const wanted = { ...texts, ...changesBetween(shown, draft) };
      return flowContent(kind, texts, null) === flowContent(kind, wanted, null);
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
