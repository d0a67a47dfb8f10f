import { InvalidClientError } from '#/modules/clients/errors';

/** In which clients can get their messages. */
export const CLIENT_LANGUAGES = ['es', 'en', 'fr'] as const;

const MAX_NAME_LENGTH = 200;
const MAX_REASON_LENGTH = 500;

export function displayPhone(phone: string): string {
  return phone.startsWith('+') ? phone : `+${phone}`;
}

export function cleanClientName(name: string): string {
  const cleaned = name.trim().replace(/\s{2,}/g, ' ');
  if (!cleaned || cleaned.length > MAX_NAME_LENGTH) throw new InvalidClientError('name');
  return cleaned;
}

export function cleanBlockReason(reason: string | null): string | null {
  const cleaned = reason?.trim() || null;
  if (cleaned && cleaned.length > MAX_REASON_LENGTH) throw new InvalidClientError('reason');
  return cleaned;
}
