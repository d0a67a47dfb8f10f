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

/** Of a number whose country isn't listed: it brings its own calling code, behind a «+». */
export const ELSEWHERE: PhoneCountry = {
  iso: '',
  flag: '🌐',
  dialCode: '',
  nameKey: 'quorvane.phone.change-country',
};

/** With its calling code, a number has at least as many digits. */
const MIN_INTERNATIONAL_DIGITS = 10;

interface PhoneParts {
  country: PhoneCountry;
  national: string;
}

export function onlyDigits(text: string): string {
  return text.replace(/\D/g, '');
}

/** The country that digits name themselves: its calling code, with enough behind it to be a whole number. */
export function dialedCountry(digits: string): PhoneCountry | undefined {
  return COUNTRIES.find(
    ({ dialCode }) => digits.startsWith(dialCode) && digits.length - dialCode.length >= 7,
  );
}

/** The parts of a stored number. */
export function splitPhone(number: string | null | undefined): PhoneParts {
  const digits = onlyDigits(number ?? '');
  const country = dialedCountry(digits);
  if (!country) return { country: DEFAULT_COUNTRY, national: digits };
  return { country, national: digits.slice(country.dialCode.length) };
}

/** The stored form of a number: digits only, the calling code first; empty when nothing was typed. */
export function joinPhone(country: PhoneCountry, national: string): string {
  const digits = onlyDigits(national);
  return digits && country.dialCode + digits;
}

/**
 * The parts of a text that was typed or pasted while `selected` was chosen. A number written with its own calling
 * code («+34 612 345 678», «0034 …») brings its country along.
 */
export function readTypedPhone(text: string, selected: PhoneCountry): PhoneParts {
  const digits = onlyDigits(text);
  const number = digits.replace(/^00/, '');
  const isInternational = text.includes('+') || number !== digits;
  if (isInternational && dialedCountry(number)) return splitPhone(number);
  if (isInternational && number.length >= MIN_INTERNATIONAL_DIGITS) {
    return { country: ELSEWHERE, national: number };
  }
  // Without its «+», the number of another country has been replaced.
  return {
    country: selected === ELSEWHERE && !isInternational ? DEFAULT_COUNTRY : selected,
    national: digits,
  };
}

/** The text as typed, or null when it holds no number: a calling code alone is none. */
export function phoneOrNull(text: string | null | undefined): string | null {
  const digits = onlyDigits(text ?? '');
  const isEmpty = !digits || COUNTRIES.some(({ dialCode }) => dialCode === digits);
  return text && !isEmpty ? text.trim() : null;
}
