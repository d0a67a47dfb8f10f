import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { MessageVariable } from '#/modules/conversations';

import { conversationsKey } from './conversations-key';

/** What a template may hold in one language; null until it is known. */
export function useTemplateVariables(companyId: string, language: string): MessageVariable[] | null {
  const { getTemplateVariablesUseCase } = useContainer();
  const { data } = useQuery({
    queryKey: [...conversationsKey(companyId), 'variables', language],
    queryFn: () => getTemplateVariablesUseCase.execute(companyId, language),
    staleTime: 10 * 60_000,
  });
  // There are always some.
  return data?.length ? data : null;
}
