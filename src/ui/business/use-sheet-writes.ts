import type { useMutation } from '@tanstack/react-query';

import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useWasClosed } from '#/ui/kit/use-was-closed';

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
  const wasClosed = useWasClosed();
  // Closed meanwhile, the sheet is gone, and with it what follows here.
  const leave = { onSuccess: onDone };
  /** An open sheet shows the error itself. */
  const tellWhoClosed = (error: unknown) => {
    if (wasClosed()) showAlert({ title: t(errorKey(error)) });
  };
  return {
    isBusy: saving.isPending || deletion.isPending,
    isDeleting: deletion.isPending,
    /** That of the last try. */
    error: saving.error ?? deletion.error,
    save: (input: Save) =>
      void oneAtATime(async () => {
        deletion.reset();
        await saving.mutateAsync(input, leave).catch(tellWhoClosed);
      }),
    remove: (id: string) =>
      void oneAtATime(async () => {
        saving.reset();
        await deletion.mutateAsync(id, leave).catch(tellWhoClosed);
      }),
  };
}
