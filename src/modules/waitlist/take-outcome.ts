import type { TranslationKey } from '#/core/texts/translation-key';

/** The server numbers them in this order. */
const TAKE_OUTCOMES = ['confirmed', 'stale', 'slot-taken-with-alternate', 'slot-taken-no-alternate'] as const;

/** What became of an offer that the consumer wanted to take. */
export type TakeOutcome = (typeof TAKE_OUTCOMES)[number];

export function toTakeOutcome(outcome: number): TakeOutcome {
  return TAKE_OUTCOMES[outcome] ?? 'stale';
}

const MESSAGE_KEYS: Record<TakeOutcome, TranslationKey> = {
  confirmed: 'quorvane.waitlist.take-confirmed',
  stale: 'quorvane.waitlist.take-stale',
  'slot-taken-with-alternate': 'quorvane.waitlist.take-alternate',
  'slot-taken-no-alternate': 'quorvane.waitlist.take-gone',
};

export function takeOutcomeMessageKey(outcome: TakeOutcome): TranslationKey {
  return MESSAGE_KEYS[outcome];
}
