import type { TranslationKey } from '#/core/texts/translation-key';

/** Who owes whom, by an artist's balance. */
export function balanceKey(balance: number): TranslationKey {
  if (balance === 0) return 'quorvane.cash.artists.even';
  return balance > 0 ? 'quorvane.cash.artists.owed-to' : 'quorvane.cash.artists.owes';
}
