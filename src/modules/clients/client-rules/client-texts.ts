import { InvalidClientError } from '#/modules/clients/errors';
import type { CompanyClient } from '#/modules/clients/records/client-schemas';
import { DEFAULT_COUNTRY, joinPhone, readTypedPhone } from '#/ui/format/phone';

/** In which clients can get their messages, whatever the app itself speaks. */
export const CLIENT_LANGUAGES = ['es', 'en', 'fr'] as const;

const MAX_NAME_LENGTH = 200;
const MAX_REASON_LENGTH = 500;

export function displayPhone(phone: string): string {
  return phone.startsWith('+') ? phone : `+${phone}`;
}

/** What a search tells of somebody whom it didn't find: the name, or else the phone number. */
export function searchedClient(query: string): { name: string; phone: string } {
  const isNumber = /\d/.test(query) && !/\p{L}/u.test(query);
  if (!isNumber) return { name: query.trim(), phone: '' };
  return { name: '', phone: joinPhone(readTypedPhone(query, DEFAULT_COUNTRY)) };
}

export function cleanClientName(name: string): string {
  const cleaned = name.trim().replace(/\s{2,}/g, ' ');
  if (!cleaned || cleaned.length > MAX_NAME_LENGTH) throw new InvalidClientError('name');
  return cleaned;
}

/** What was typed of a client. */
export interface ClientEdits {
  name?: string;
  language?: string | null;
}

/** What changes by it. A name left empty is taken away. */
export function clientChanges({ name, ...edits }: ClientEdits): Partial<CompanyClient> {
  return name === undefined ? edits : { ...edits, name: name.trim() ? cleanClientName(name) : null };
}

export function cleanBlockReason(reason: string | null): string | null {
  const cleaned = reason?.trim() || null;
  if (cleaned && cleaned.length > MAX_REASON_LENGTH) throw new InvalidClientError('reason');
  return cleaned;
}
