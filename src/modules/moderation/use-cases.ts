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
