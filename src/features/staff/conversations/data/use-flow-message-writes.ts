import { useContainer } from '#/container/use-container';
import { changesBetween } from '#/core/changes-between';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { useLanguage } from '#/core/texts/use-t';
import {
  draftOfFlowMessage,
  editFlowTexts,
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
  return useRefreshedWrite({
    send: ({ shown, draft, ...save }: FlowMessageChange) => {
      const { key, language, kind } = save;
      return settleWrite({
        asked: ['saveFlowMessage', companyId, key, language, changesBetween(shown, draft)],
        send: async () => {
          const newest = await readMessage(key, language);
          const texts = newest ? editFlowTexts(draftOfFlowMessage(newest), shown, draft) : draft;
          await saveFlowMessageUseCase.execute({ ...save, companyId, draft: texts });
        },
        isDone: async () => {
          const message = await readMessage(key, language);
          if (!message?.isOverridden) return false;
          const texts = draftOfFlowMessage(message);
          return (
            flowContent(kind, texts, null) === flowContent(kind, editFlowTexts(texts, shown, draft), null)
          );
        },
      });
    },
    refresh: (client) => refreshConversations(client, companyId),
  });
}

/** Goes back to the platform's text in one language. */
export function useResetFlowMessage(companyId: string) {
  const { resetFlowMessageUseCase } = useContainer();
  const readMessage = useReadMessage(companyId);
  return useRefreshedWrite({
    send: ({ key, language }: { key: string; language: string }) =>
      settleWrite({
        asked: ['resetFlowMessage', companyId, key, language],
        send: () => resetFlowMessageUseCase.execute(companyId, key, language),
        isDone: async () => (await readMessage(key, language))?.isOverridden === false,
      }),
    refresh: (client) => refreshConversations(client, companyId),
  });
}

function useReadMessage(companyId: string) {
  const { syncFlowsUseCase } = useContainer();
  const uiLanguage = useLanguage();
  return async (key: string, language: string) =>
    findFlowMessage(await syncFlowsUseCase.execute(companyId, language, uiLanguage), key);
}
