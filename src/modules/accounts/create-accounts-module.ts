import type { Infrastructure } from '#/core/infrastructure';
import { SignInStorage } from '#/platform/key-value-storage';
import { SecureStorage } from '#/platform/secure-storage';
import { createSerialQueue } from '#/platform/serial-queue';

import { EnsureCompanySessionUseCase } from './ensure-company-session-use-case';
import { ForgetFormerCompaniesUseCase } from './forget-former-companies-use-case';
import { HttpCompanyAccountsRepository } from './http-company-accounts-repository';
import { LoadAccountsUseCase } from './load-accounts-use-case';
import { ResolveInitialAccountUseCase } from './resolve-initial-account-use-case';
import { SecureStoreActiveAccountStorage } from './secure-store-active-account-storage';
import { type PushStep, SignOutUseCase } from './sign-out-use-case';
import { SwitchAccountUseCase } from './switch-account-use-case';

export function createAccountsModule(
  {
    httpClient,
    rowStore,
    sessionRepository,
    staffSessionRepository,
  }: Pick<Infrastructure, 'httpClient' | 'rowStore' | 'sessionRepository' | 'staffSessionRepository'>,
  unregisterPush?: PushStep,
) {
  const accounts = new HttpCompanyAccountsRepository(httpClient);
  const activeAccountStorage = new SecureStoreActiveAccountStorage(new SecureStorage());
  const ensureCompanySessionUseCase = new EnsureCompanySessionUseCase(accounts, staffSessionRepository);
  const changes = createSerialQueue();
  return {
    activeAccountStorage,
    ensureCompanySessionUseCase,
    resolveInitialAccountUseCase: new ResolveInitialAccountUseCase(
      activeAccountStorage,
      staffSessionRepository,
    ),
    loadAccountsUseCase: new LoadAccountsUseCase(
      accounts,
      activeAccountStorage,
      ensureCompanySessionUseCase,
      changes,
    ),
    forgetFormerCompaniesUseCase: new ForgetFormerCompaniesUseCase(rowStore),
    switchAccountUseCase: new SwitchAccountUseCase(
      activeAccountStorage,
      ensureCompanySessionUseCase,
      changes,
    ),
    signOutUseCase: new SignOutUseCase(
      sessionRepository,
      staffSessionRepository,
      activeAccountStorage,
      new SignInStorage(),
      unregisterPush,
    ),
  };
}
