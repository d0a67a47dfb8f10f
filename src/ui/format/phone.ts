import type { TranslationKey } from '#/core/texts/translation-key';

export interface PhoneCountry {
  iso: string;
  flag: string;
  dialCode: string;
  nameKey: TranslationKey;
}

export const DEFAULT_COUNTRY: PhoneCountry = {
  iso: 'COL',
  flag: '🇨🇴',
  dialCode: '57',
  nameKey: 'quorvane.country.COL',
};

export const COUNTRIES: readonly PhoneCountry[] = [
  DEFAULT_COUNTRY,
  { iso: 'ESP', flag: '🇪🇸', dialCode: '34', nameKey: 'quorvane.country.ESP' },
  { iso: 'USA', flag: '🇺🇸', dialCode: '1', nameKey: 'quorvane.country.USA' },
];

/** Whole numbers with another calling code. Ten digits that begin as Colombian ones do may lack theirs. */
const FROM_ELSEWHERE = /^(?!(3\d|60)\d{8}$)[2-9]\d{9,14}$/;

export interface PhoneParts {
  /** Null for one that isn't listed: its calling code begins the `national` number. */
  country: PhoneCountry | null;
  national: string;
}

export function onlyDigits(text: string): string {
  return text.replace(/\D/g, '');
}

/**
 * The digits of a number as typed, from the calling code on if it has one: «0034 6» is «+34 6», while «0045» may be the
 * end of a number. The zero in «+44 (0)20» is for calls within the country.
 */
export function dialedDigits(text: string): string {
  return onlyDigits(text.replace('(0)', '')).replace(/^00(?=\d{3})/, '');
}

/** The parts of a stored number. As long as it doesn't tell its country, it is taken for one of the `assumed`. */
export function splitPhone(
  number: string | null | undefined,
  assumed: PhoneCountry | null = DEFAULT_COUNTRY,
): PhoneParts {
  const digits = onlyDigits(number ?? '');
  const country = dialedCountry(digits) ?? (FROM_ELSEWHERE.test(digits) ? null : assumed);
  const { dialCode } = country ?? { dialCode: '' };
  return { country, national: digits.startsWith(dialCode) ? digits.slice(dialCode.length) : digits };
}

/** The stored form of a number: digits only, the calling code first; empty when nothing was typed. */
export function joinPhone({ country, national }: PhoneParts): string {
  const digits = onlyDigits(national);
  return digits && (country?.dialCode ?? '') + digits;
}

/**
 * The parts of a text that was typed or pasted while `selected` was chosen. A number written with its own calling
 * code («+34 612 345 678», «0034 …») brings its country along.
 */
export function readTypedPhone(text: string, selected: PhoneCountry | null): PhoneParts {
  const digits = onlyDigits(text);
  const number = dialedDigits(text);
  if (text.includes('+') || number !== digits) return splitPhone(number, null);
  const country = selected ?? DEFAULT_COUNTRY;
  // Some write the calling code without its «+».
  return dialedCountry(digits) === country ? splitPhone(digits) : { country, national: digits };
}

/** The country that digits name themselves: its calling code, with enough behind it to be a whole number. */
function dialedCountry(digits: string): PhoneCountry | undefined {
  return COUNTRIES.find(
    ({ dialCode }) => digits.startsWith(dialCode) && digits.length - dialCode.length >= 7,
  );
}

/** The text as typed, or null when it holds no number: a calling code alone is none. */
export function phoneOrNull(text: string | null | undefined): string | null {
  const digits = onlyDigits(text ?? '');
  const isEmpty = !digits || COUNTRIES.some(({ dialCode }) => dialCode === digits);
  return text && !isEmpty ? text.trim() : null;
}
