import { cleanPlainLine } from './plain-line';
import { type TextSpan, toSpans } from './to-spans';
import { VARIABLE } from './tokens';

/** A message as its previews show it. */
export interface ComposedMessage {
  header: string | null;
  body: string;
  options: string[];
  footer: string | null;
}

/** The lines of a text as clients will see them, with a sample for each variable. */
export function previewLines(text: string, samples: ReadonlyMap<string, string>): TextSpan[][] {
  return text
    .replace(VARIABLE, (token, name: string) => samples.get(name) ?? token)
    .split('\n')
    .map((line) => toSpans(line).filter(({ marker }) => !marker));
}

export function composeMessage(
  header: string | null,
  body: string,
  options: readonly string[] = [],
  footer: string | null = null,
): ComposedMessage {
  return {
    header: cleanPlainLine(header),
    body: body.trim(),
    options: options
      .map((label) => label.trim())
      .filter(Boolean)
      .map((label, index) => `${index + 1}: ${label}`),
    footer: cleanPlainLine(footer),
  };
}
