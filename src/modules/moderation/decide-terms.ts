import type { TermsStatus } from './http-moderation-repository';

/** "accept-now": the user agreed when signing in, and the server doesn't know yet. */
export type TermsDecision = 'accepted' | 'accept-now' | 'ask';

export function decideTerms({ accepted }: TermsStatus, agreedAtSignIn: boolean): TermsDecision {
  if (accepted) return 'accepted';
  return agreedAtSignIn ? 'accept-now' : 'ask';
}
