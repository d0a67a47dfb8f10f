import { useState } from 'react';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';

interface Removals<Item> {
  remove: (item: Item) => Promise<unknown>;
  /** Asked first. */
  question: (item: Item) => Omit<Parameters<typeof confirmDeletion>[0], 'onDelete'>;
  errorKey: (error: unknown) => TranslationKey;
}

/** Takes things off a list, once somebody has confirmed it. Several may be on their way, and each tells of its failure. */
export function useRemovals<Item extends { id: string }>({ remove, question, errorKey }: Removals<Item>) {
  const t = useT();
  /** Why something is still there; null while it is being removed. */
  const [outcomes, setOutcomes] = useState<Record<string, TranslationKey | null | undefined>>({});
  const run = async (item: Item) => {
    const note = (outcome: TranslationKey | null | undefined) =>
      setOutcomes((all) => ({ ...all, [item.id]: outcome }));
    note(null);
    note(await remove(item).then(() => undefined, errorKey));
  };
  const failures = new Set(Object.values(outcomes).filter((outcome) => outcome != null));
  return {
    confirm: (item: Item) => confirmDeletion({ ...question(item), onDelete: () => void run(item) }),
    isLeaving: ({ id }: Item) => outcomes[id] === null,
    failure: Array.from(failures, (key) => t(key)).join('\n') || null,
  };
}
