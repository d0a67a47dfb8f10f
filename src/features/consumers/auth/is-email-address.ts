/** Tells whether the text has the form of an address; whether it exists, only the code that is sent there tells. */
export function isEmailAddress(text: string): boolean {
  return /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);
}
