import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { MessageVariable } from '#/modules/conversations';

import { conversationsKey } from './conversations-key';

const NONE: MessageVariable[] = [];

/** What a template may hold in one language; nothing until it is known. */
export function useTemplateVariables(companyId: string, language: string, enabled = true): MessageVariable[] {
  const { getTemplateVariablesUseCase } = useContainer();
  const { data = NONE } = useQuery({
    queryKey: [...conversationsKey(companyId), 'variables', language],
    queryFn: () => getTemplateVariablesUseCase.execute(companyId, language),
    staleTime: 10 * 60_000,
    enabled,
  });
  return data;
}
