import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

import { conversationsKey } from './conversations-key';

/** The services and events at which a template is offered. */
export function useTemplateTriggers(companyId: string, templateId: string, enabled = true) {
  const { getTemplateTriggersUseCase } = useContainer();
  return useQuery({
    queryKey: [...conversationsKey(companyId), 'triggers', templateId],
    queryFn: () => getTemplateTriggersUseCase.execute(companyId, templateId),
    enabled,
  });
}
