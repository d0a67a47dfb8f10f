import { useState } from 'react';

import { uniqueId } from '#/platform/unique-id';

/**
 * The key of what an open form writes to the ledger. All tries carry the same one, so that the money is written down
 * once; `renew` it after a success, before the form goes on.
 */
export function useIdempotencyKey(): [key: string, renew: () => void] {
  const [key, setKey] = useState(uniqueId);
  return [key, () => setKey(uniqueId())];
}
