import type { HttpModerationRepository } from './http-moderation-repository';
import type { LocalTermsAgreementStorage } from './local-terms-agreement-storage';

export class AcceptTermsUseCase {
  constructor(
    private readonly moderation: HttpModerationRepository,
    private readonly agreement: LocalTermsAgreementStorage,
  ) {}

  async execute(): Promise<void> {
    const { accepted, version } = await this.moderation.getTermsStatus();
    if (!accepted) await this.moderation.acceptTerms(version);
    await this.agreement.clear();
  }
}
