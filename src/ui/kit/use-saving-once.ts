import { useState } from 'react';

import { PhotoNotSavedError } from '#/core/query/photo-not-saved-error';
import { type LastTry, MaybeSavedError, NewRecordInDoubtError } from '#/core/query/save-new-record';
import { t } from '#/core/texts/t';

import { showAlert } from './show-alert';

interface Tried extends LastTry {
  id?: string;
}

/**
 * Keeps a form from adding its new record a second time: when all but the photo was saved, or nobody knows whether it
 * was, the next try changes that record. Where only people can tell whether it is there, they are asked first. After a
 * full success the form may add another. `save` is also told what was sent when that stayed in doubt.
 */
export function useSavingOnce<Input extends Tried, Saved>(
  save: (input: Input, inDoubt?: Input) => Promise<Saved>,
) {
  const [lastTry, setLastTry] = useState<Tried & { inDoubt?: Input }>({});
  const saveAfter = async ({ id, otherIds, inDoubt }: typeof lastTry, input: Input): Promise<Saved> => {
    try {
      const saved = await save({ ...input, id: input.id ?? id, otherIds }, inDoubt);
      setLastTry({});
      return saved;
    } catch (error) {
      if (error instanceof PhotoNotSavedError) setLastTry({ id: error.savedId });
      if (error instanceof NewRecordInDoubtError) setLastTry({ otherIds: error.otherIds, inDoubt: input });
      if (error instanceof MaybeSavedError && (await wantsAnother())) return saveAfter({}, input);
      throw error;
    }
  };
  return (input: Input) => saveAfter(lastTry, input);
}

function wantsAnother(): Promise<boolean> {
  return new Promise((answer) =>
    showAlert({
      title: t('quorvane.visits.unknown-title'),
      message: t('quorvane.common.maybe-twice'),
      buttons: [
        { text: t('quorvane.common.cancel'), style: 'cancel', onPress: () => answer(false) },
        { text: t('quorvane.common.retry'), onPress: () => answer(true) },
      ],
    }),
  );
}
