import { File } from 'expo-file-system';

export interface FormFile {
  uri: string;
  fileName: string;
  mimeType: string;
}

/** Adds a file of this device, or one that lies at a web address, to a form, under a name and type of our choice. */
export async function appendFile(form: FormData, field: string, file: FormFile): Promise<void> {
  const content = file.uri.startsWith('http') ? await download(file.uri) : null;
  // What the app's fetch reads of a part. It takes neither React Native's `{ uri }` nor a file's other name.
  const bytes = async () => content ?? new File(file.uri).bytes();
  form.append(field, { name: file.fileName, type: file.mimeType, bytes } as unknown as Blob);
}

async function download(address: string): Promise<Uint8Array> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`${address} -> ${answer.status}`);
  return new Uint8Array(await answer.arrayBuffer());
}
