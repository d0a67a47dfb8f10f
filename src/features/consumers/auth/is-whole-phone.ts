const MIN_DIGITS = 8;

/** Tells whether the digits, the country's calling code among them, are enough for a phone number. */
export function isWholePhone(digits: string): boolean {
  return digits.length >= MIN_DIGITS;
}
