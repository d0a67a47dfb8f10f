import { useState } from 'react';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { tellOfSettingFailure } from './tell-of-setting-failure';

interface Setting<Value, Edit extends Value> {
  saved: Value;
  /** Whether it would change anything to save it. */
  differs: (edit: Edit) => boolean;
  write: { mutateAsync: (edit: Edit) => Promise<unknown>; isPending: boolean };
  failure: TranslationKey;
}

/** A setting that is saved by itself. As long as nobody changes it here, it follows the server. */
export function useSettingEdit<Value, Edit extends Value>(setting: Setting<Value, Edit>) {
  const { saved, differs, write, failure } = setting;
  const [edit, setEdit] = useState<{ value: Edit } | null>(null);
  const oneAtATime = useOneAtATime();

  const save = async () => {
    if (!edit) return;
    try {
      await write.mutateAsync(edit.value);
      // Somebody may have gone on typing.
      setEdit((current) => (current === edit ? null : current));
    } catch (error) {
      tellOfSettingFailure(error, failure);
    }
  };

  return {
    value: edit ? edit.value : saved,
    change: (value: Edit) => setEdit({ value }),
    isChanged: edit !== null && differs(edit.value),
    isSaving: write.isPending,
    save: () => void oneAtATime(save),
  };
}
