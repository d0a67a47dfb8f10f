import type { Infrastructure } from '#/core/infrastructure';
import { SignInStorage } from '#/platform/key-value-storage';

import { AcceptTermsUseCase } from './accept-terms-use-case';
import { HttpModerationRepository } from './http-moderation-repository';
import { LocalTermsAgreementStorage } from './local-terms-agreement-storage';
import { ResolveTermsUseCase } from './resolve-terms-use-case';
import {
  ClearTermsAgreementUseCase,
  MarkTermsAgreedUseCase,
  MuteCompanyUseCase,
  UnmuteCompanyUseCase,
} from './use-cases';

export function createModerationModule({ httpClient }: Pick<Infrastructure, 'httpClient'>) {
  const moderation = new HttpModerationRepository(httpClient);
  const agreement = new LocalTermsAgreementStorage(new SignInStorage());
  return {
    muteCompanyUseCase: new MuteCompanyUseCase(moderation),
    unmuteCompanyUseCase: new UnmuteCompanyUseCase(moderation),
    markTermsAgreedUseCase: new MarkTermsAgreedUseCase(agreement),
    clearTermsAgreementUseCase: new ClearTermsAgreementUseCase(agreement),
    resolveTermsUseCase: new ResolveTermsUseCase(moderation, agreement),
    acceptTermsUseCase: new AcceptTermsUseCase(moderation, agreement),
  };
}
