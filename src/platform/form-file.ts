import { File } from 'expo-file-system';

export interface FormFile {
  uri: string;
  fileName: string;
  mimeType: string;
}

/** Adds a file of this device to a form, under a name and type of our choice. */
export async function appendFile(form: FormData, field: string, file: FormFile): Promise<void> {
  // What the app's fetch reads of a part. It takes neither React Native's `{ uri }` nor a file's other name.
  const part = { name: file.fileName, type: file.mimeType, bytes: () => new File(file.uri).bytes() };
  form.append(field, part as unknown as Blob);
}
