import { useState } from 'react';

import { PhotoNotSavedError } from '#/modules/business-catalog';

/**
 * Keeps a form from adding its new record a second time: when all but the photo was saved, the next try changes that
 * record. After a full success the form may add another.
 */
export function useSavingOnce<Input extends { id?: string }, Saved>(save: (input: Input) => Promise<Saved>) {
  const [savedId, setSavedId] = useState<string>();
  return async (input: Input): Promise<Saved> => {
    try {
      const saved = await save({ ...input, id: input.id ?? savedId });
      setSavedId(undefined);
      return saved;
    } catch (error) {
      if (error instanceof PhotoNotSavedError) setSavedId(error.savedId);
      throw error;
    }
  };
}
