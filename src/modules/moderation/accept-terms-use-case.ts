import { settleWrite } from '#/core/query/settle-write';

import type { HttpModerationRepository } from './http-moderation-repository';
import type { LocalTermsAgreementStorage } from './local-terms-agreement-storage';

export class AcceptTermsUseCase {
  constructor(
    private readonly moderation: HttpModerationRepository,
    private readonly agreement: LocalTermsAgreementStorage,
  ) {}

  async execute(): Promise<void> {
    const { accepted, version } = await this.moderation.getTermsStatus();
    if (!accepted) {
      await settleWrite({
        send: () => this.moderation.acceptTerms(version),
        isDone: async () => {
          const now = await this.moderation.getTermsStatus();
          // There may be a newer version to accept after this one.
          return now.accepted || now.version !== version;
        },
      });
    }
    await this.agreement.clear();
  }
}
