import { useState } from 'react';

import { PhotoNotSavedError } from './photo-not-saved-error';
import { NewRecordInDoubtError } from './save-new-record';

interface Tried {
  id?: string;
  otherIds?: ReadonlySet<string>;
}

/**
 * Keeps a form from adding its new record a second time: when all but the photo was saved, or nobody knows whether it
 * was, the next try changes that record. After a full success the form may add another.
 */
export function useSavingOnce<Input extends Tried, Saved>(save: (input: Input) => Promise<Saved>) {
  const [tried, setTried] = useState<Tried>({});
  return async (input: Input): Promise<Saved> => {
    try {
      const saved = await save({ ...input, id: input.id ?? tried.id, otherIds: tried.otherIds });
      setTried({});
      return saved;
    } catch (error) {
      if (error instanceof PhotoNotSavedError) setTried({ id: error.savedId });
      if (error instanceof NewRecordInDoubtError) setTried({ otherIds: error.otherIds });
      throw error;
    }
  };
}
