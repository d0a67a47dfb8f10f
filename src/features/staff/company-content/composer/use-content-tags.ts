import { useState } from 'react';

import { toggleSelection } from '#/core/toggle-selection';
import { publishesAsArtist, useActingCompanySession } from '#/modules/accounts';

/** What a post or a story is found by, and whose work it is. */
export function useContentTags() {
  const session = useActingCompanySession();
  const [categoryIds, setCategoryIds] = useState<readonly string[]>([]);
  const [serviceId, setServiceId] = useState<string | null>(null);
  const asArtist = publishesAsArtist(session, session?.companyId ?? '');
  return {
    tags: { categoryIds, serviceId, asArtist },
    isComplete: categoryIds.length > 0 && (!asArtist || serviceId !== null),
    toggleCategory: (id: string) => setCategoryIds((ids) => toggleSelection(ids, id)),
    setServiceId,
    session,
  };
}
