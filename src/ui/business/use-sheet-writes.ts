import type { useMutation } from '@tanstack/react-query';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useTellIfClosed } from '#/ui/kit/use-tell-if-closed';

type Write<Input> = ReturnType<typeof useMutation<void, Error, Input>>;

interface SheetWrites<Save> {
  saving: Write<Save>;
  deletion: Write<string>;
  /** Why a try failed. */
  errorKey: (error: unknown) => TranslationKey;
  onDone: () => void;
}

/** What a record's sheet does, one thing at a time: it saves the record, or deletes the one with the id. */
export function useSheetWrites<Save>({ saving, deletion, errorKey, onDone }: SheetWrites<Save>) {
  const oneAtATime = useOneAtATime();
  const tellIfClosed = useTellIfClosed(errorKey);
  // Closed meanwhile, the sheet is gone, and with it what follows here.
  const leave = { onSuccess: onDone };
  return {
    isBusy: saving.isPending || deletion.isPending,
    isDeleting: deletion.isPending,
    /** That of the last try. */
    error: saving.error ?? deletion.error,
    save: (input: Save) =>
      void oneAtATime(async () => {
        deletion.reset();
        await saving.mutateAsync(input, leave).catch(tellIfClosed);
      }),
    remove: (id: string) =>
      void oneAtATime(async () => {
        saving.reset();
        await deletion.mutateAsync(id, leave).catch(tellIfClosed);
      }),
  };
}
