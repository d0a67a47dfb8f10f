import type { Infrastructure } from '#/core/infrastructure';
import { SignInStorage } from '#/platform/key-value-storage';

import { AcceptTermsUseCase } from './accept-terms-use-case';
import { DeltaMutedCompaniesRepository } from './delta-muted-companies-repository';
import { HttpModerationRepository } from './http-moderation-repository';
import { LocalTermsAgreementStorage } from './local-terms-agreement-storage';
import { ReportContentUseCase } from './report-content-use-case';
import { ResolveTermsUseCase } from './resolve-terms-use-case';
import { RowStoreReportedPostsRepository } from './row-store-reported-posts-repository';
import {
  ClearTermsAgreementUseCase,
  GetLocalMutedCompaniesUseCase,
  GetReportedPostIdsUseCase,
  MarkTermsAgreedUseCase,
  MuteCompanyUseCase,
  SyncMutedCompaniesUseCase,
  UnmuteCompanyUseCase,
} from './use-cases';

export function createModerationModule({
  httpClient,
  rowStore,
}: Pick<Infrastructure, 'httpClient' | 'rowStore'>) {
  const moderation = new HttpModerationRepository(httpClient);
  const mutedCompanies = new DeltaMutedCompaniesRepository(httpClient, rowStore);
  const reportedPosts = new RowStoreReportedPostsRepository(rowStore);
  const agreement = new LocalTermsAgreementStorage(new SignInStorage());
  return {
    reportContentUseCase: new ReportContentUseCase(moderation, reportedPosts),
    muteCompanyUseCase: new MuteCompanyUseCase(moderation),
    unmuteCompanyUseCase: new UnmuteCompanyUseCase(moderation),
    getLocalMutedCompaniesUseCase: new GetLocalMutedCompaniesUseCase(mutedCompanies),
    syncMutedCompaniesUseCase: new SyncMutedCompaniesUseCase(mutedCompanies),
    getReportedPostIdsUseCase: new GetReportedPostIdsUseCase(reportedPosts),
    markTermsAgreedUseCase: new MarkTermsAgreedUseCase(agreement),
    clearTermsAgreementUseCase: new ClearTermsAgreementUseCase(agreement),
    resolveTermsUseCase: new ResolveTermsUseCase(moderation, agreement),
    acceptTermsUseCase: new AcceptTermsUseCase(moderation, agreement),
  };
}
