import { useState } from 'react';

import type { LocalFirstResult } from '#/core/query/use-local-first';

/** Whether the server has told it since the screen opened. What was stored before may be old. */
export function useWasRead({
  isSyncSettled,
  isSyncFailed,
}: Pick<LocalFirstResult<unknown>, 'isSyncSettled' | 'isSyncFailed'>): boolean {
  const [wasRead, setRead] = useState(false);
  if (!wasRead && isSyncSettled && !isSyncFailed) setRead(true);
  return wasRead;
}
