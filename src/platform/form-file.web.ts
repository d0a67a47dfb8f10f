import type { FormFile } from './form-file';

export type { FormFile } from './form-file';

/**
 * Adds a file that the page holds at a `blob:` address, or one that lies on the web, to a form, under a name and type of
 * our choice.
 */
export async function appendFile(form: FormData, field: string, file: FormFile): Promise<void> {
  // A picture that the page has shown lies in the browser's cache without the leave to be read.
  const answer = await fetch(file.uri, { cache: 'reload' });
  if (!answer.ok) throw new Error(`${file.uri} -> ${answer.status}`);
  const content = await answer.blob();
  form.append(field, new File([content], file.fileName, { type: file.mimeType }));
}
