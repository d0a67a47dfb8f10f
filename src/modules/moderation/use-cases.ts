import type { DeltaMutedCompaniesRepository, MutedCompany } from './delta-muted-companies-repository';
import type { HttpModerationRepository } from './http-moderation-repository';
import type { LocalTermsAgreementStorage } from './local-terms-agreement-storage';
import type { RowStoreReportedPostsRepository } from './row-store-reported-posts-repository';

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

export class GetLocalMutedCompaniesUseCase {
  constructor(private readonly companies: DeltaMutedCompaniesRepository) {}

  execute(): Promise<MutedCompany[]> {
    return this.companies.getLocal();
  }
}

export class SyncMutedCompaniesUseCase {
  constructor(private readonly companies: DeltaMutedCompaniesRepository) {}

  execute(): Promise<MutedCompany[]> {
    return this.companies.sync();
  }
}

export class GetReportedPostIdsUseCase {
  constructor(private readonly posts: RowStoreReportedPostsRepository) {}

  execute(): Promise<string[]> {
    return this.posts.getAll();
  }
}
