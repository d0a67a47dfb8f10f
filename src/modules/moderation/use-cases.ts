import type { HttpModerationRepository } from './http-moderation-repository';
import type { LocalTermsAgreementStorage } from './local-terms-agreement-storage';

export class MarkTermsAgreedUseCase {
  constructor(private readonly agreement: LocalTermsAgreementStorage) {}

  execute(): Promise<void> {
    return this.agreement.setAgreed();
  }
}

export class ClearTermsAgreementUseCase {
  constructor(private readonly agreement: LocalTermsAgreementStorage) {}

  execute(): Promise<void> {
    return this.agreement.clear();
  }
}

export class MuteCompanyUseCase {
  constructor(private readonly moderation: HttpModerationRepository) {}

  execute(companyId: string): Promise<void> {
    return this.moderation.mute(companyId);
  }
}

export class UnmuteCompanyUseCase {
  constructor(private readonly moderation: HttpModerationRepository) {}

  execute(companyId: string): Promise<void> {
    return this.moderation.unmute(companyId);
  }
}
