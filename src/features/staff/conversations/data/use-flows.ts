import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { useLanguage } from '#/core/texts/use-t';
import { FLOW_MESSAGES_COLLECTION, type FlowGroup } from '#/modules/conversations';

import { conversationsKey } from './conversations-key';

/** What the platform's assistant says for a company, in one language of its clients. */
export function useFlows(companyId: string, language: string, enabled = true): LocalFirstResult<FlowGroup[]> {
  const { getLocalFlowsUseCase, syncFlowsUseCase } = useContainer();
  const uiLanguage = useLanguage();
  const flows = useLocalFirst(
    [...conversationsKey(companyId), 'flows', language, uiLanguage],
    () => getLocalFlowsUseCase.execute(companyId, language, uiLanguage),
    () => syncFlowsUseCase.execute(companyId, language, uiLanguage),
    // None is an answer too.
    { enabled, followsNotices: true, isEmpty: () => false },
  );
  useSyncTarget(FLOW_MESSAGES_COLLECTION, null, flows.refetch, enabled);
  return flows;
}
