import { PhotoNotSavedError } from '#/core/query/photo-not-saved-error';
import { settleWrite } from '#/core/query/settle-write';

interface RecordWithPhoto {
  id: string;
  photoBlobId: string | null;
}

/** Gives a record that has just been saved its new photo. */
export async function savePhoto<Saved extends RecordWithPhoto>(
  { id, photoBlobId }: Saved,
  upload: (id: string) => Promise<void>,
  readAll: () => Promise<Saved[]>,
): Promise<void> {
  try {
    await settleWrite({
      send: () => upload(id),
      isDone: async () =>
        (await readAll()).some((record) => record.id === id && record.photoBlobId !== photoBlobId),
    });
  } catch (cause) {
    throw new PhotoNotSavedError(id, { cause });
  }
}
