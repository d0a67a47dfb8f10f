import type { Company, Person } from './records';

/** How a reader begins to ask for a service: in their language, else in the company's. */
export function whatsAppMessageFor(
  { whatsAppMessages }: Company,
  reader: Pick<Person, 'language'> | undefined,
): string | null {
  return whatsAppMessages[reader?.language ?? 'es'] ?? whatsAppMessages.es ?? null;
}
