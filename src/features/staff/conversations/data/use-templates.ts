import { useMemo } from 'react';

import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import {
  groupTemplates,
  MESSAGE_TEMPLATES_COLLECTION,
  type MessageTemplate,
  type TemplateCell,
} from '#/modules/conversations';

import { conversationsKey } from './conversations-key';

/** A company's own messages: the texts as they come, and the templates that they make up. */
export function useTemplates(
  companyId: string,
  enabled = true,
): LocalFirstResult<TemplateCell[]> & { templates: MessageTemplate[] } {
  const { getLocalTemplatesUseCase, syncTemplatesUseCase, templatesSyncedAtUseCase } = useContainer();
  const syncedAt = () => templatesSyncedAtUseCase.execute(companyId);
  const cells = useLocalFirst(
    [...conversationsKey(companyId), 'templates'],
    () => getLocalTemplatesUseCase.execute(companyId),
    () => syncTemplatesUseCase.execute(companyId),
    { enabled, followsNotices: true, syncedAt },
  );
  useSyncTarget(MESSAGE_TEMPLATES_COLLECTION, syncedAt, cells.refetch, enabled);
  // The same as long as the texts are: a form tells by that whether its template has changed.
  const templates = useMemo(() => groupTemplates(cells.data ?? []), [cells.data]);
  return { ...cells, templates };
}
