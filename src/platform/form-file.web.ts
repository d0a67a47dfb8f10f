import type { FormFile } from './form-file';

export type { FormFile } from './form-file';

/** Adds a file that the page holds at a `blob:` address to a form, under a name and type of our choice. */
export async function appendFile(form: FormData, field: string, file: FormFile): Promise<void> {
  const content = await (await fetch(file.uri)).blob();
  form.append(field, new File([content], file.fileName, { type: file.mimeType }));
}
