import { InvalidClientError } from '#/modules/clients/errors';

/** In which clients can get their messages. */
export const CLIENT_LANGUAGES = ['es', 'en', 'fr'] as const;

const MAX_NAME_LENGTH = 200;
const MAX_REASON_LENGTH = 500;

/** Of the first two words. */
export function initials(name: string | null): string {
  const words = (name ?? '').split(/\s+/).filter(Boolean);
  return words
    .slice(0, 2)
    .map((word) => [...word][0]!.toUpperCase())
    .join('');
}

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
