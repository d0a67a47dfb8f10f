export const MAX_COMPANY_DESCRIPTION = 300;
export const MAX_ADDRESS_LENGTH = 200;
const MIN_ADDRESS_LENGTH = 5;
const MAX_INSTAGRAM_LENGTH = 30;
const INSTAGRAM = 'instagram.com/';

/** Whether there is a description to save. */
export function descriptionPendingSave(text: string, saved: string): boolean {
  const description = text.trim();
  return description !== '' && description !== saved;
}

/** The digits alone. */
export function normalizeWhatsApp(text: string): string | null {
  return text.replace(/[^0-9]/g, '') || null;
}

export function isValidWhatsApp(number: string | null): number is string {
  return number !== null && number.length >= 8 && number.length <= 15;
}

export function normalizeAddress(text: string): string | null {
  return text.split(/\s+/).filter(Boolean).join(' ') || null;
}

export function isValidAddress(address: string | null): address is string {
  return (
    address !== null &&
    address.length >= MIN_ADDRESS_LENGTH &&
    address.length <= MAX_ADDRESS_LENGTH &&
    [...address].every((character) => character >= ' ' && character !== '\u007f')
  );
}

/** The handle in what was typed or pasted: with an @, or the address of the profile. */
export function normalizeInstagram(text: string): string | null {
  const typed = text.trim().toLowerCase();
  const start = typed.indexOf(INSTAGRAM);
  const [handle = ''] = (start < 0 ? typed : typed.slice(start + INSTAGRAM.length)).split(/[/?#]/);
  return handle.trim().replace(/^@+/, '') || null;
}

export function isValidInstagram(handle: string | null): handle is string {
  return (
    handle !== null &&
    handle.length <= MAX_INSTAGRAM_LENGTH &&
    /^[a-z0-9._]+$/.test(handle) &&
    !handle.includes('..') &&
    !handle.endsWith('.')
  );
}
