import { z } from 'zod';

/** What the server has of a text that a company has written, by further language. */
export const TextTranslationsDtoSchema = z
  .record(
    z.string(),
    z.object({ name: z.string(), description: z.string().nullable().default(null), updatedAt: z.string() }),
  )
  .default({});

export interface TranslatedText {
  name: string;
  /** Empty for none. */
  description: string;
}

/** A translation, or nothing yet, with what was typed over it. */
export function translationWith(
  typed: Partial<TranslatedText>,
  stored?: { name: string; description?: string | null },
): TranslatedText {
  return { name: stored?.name ?? '', description: stored?.description ?? '', ...typed };
}

/** A form checks what is typed in it: the text that it was typed over is gone. */
export class InvalidTranslationError extends Error {}

/** What is sent of a translation; throws when it can't be. */
export function translatedTextInput(text: TranslatedText, nameMax: number, descriptionMax = Infinity) {
  const name = text.name.trim();
  const description = text.description.trim();
  if (!name || name.length > nameMax || description.length > descriptionMax) {
    throw new InvalidTranslationError('invalid-translation');
  }
  return { name, description: description || null };
}
