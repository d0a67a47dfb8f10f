import { decideTerms } from './decide-terms';
import type { HttpModerationRepository } from './http-moderation-repository';
import type { LocalTermsAgreementStorage } from './local-terms-agreement-storage';

/** Tells whether the user has to be asked for the terms, and hands in what was agreed when signing in. */
export class ResolveTermsUseCase {
  constructor(
    private readonly moderation: HttpModerationRepository,
    private readonly agreement: LocalTermsAgreementStorage,
  ) {}

  async execute(): Promise<'accepted' | 'ask'> {
    const status = await this.moderation.getTermsStatus();
    const decision = decideTerms(status, await this.agreement.wasAgreed());
    if (decision === 'ask') return 'ask';
    if (decision === 'accept-now') await this.moderation.acceptTerms(status.version);
    await this.agreement.clear();
    return 'accepted';
  }
}
