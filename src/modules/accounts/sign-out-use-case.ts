import type { SecureStoreSessionRepository } from '#/core/sessions/session-repository';
import type { SecureStoreStaffSessionRepository } from '#/core/sessions/staff-session-repository';

import type { SecureStoreActiveAccountStorage } from './secure-store-active-account-storage';

export interface PushStep {
  execute(): Promise<unknown>;
}

export class SignOutUseCase {
  constructor(
    private readonly clientSession: Pick<SecureStoreSessionRepository, 'logout'>,
    private readonly staffSession: Pick<SecureStoreStaffSessionRepository, 'logout' | 'getCurrentSession'>,
    private readonly accountStorage: Pick<SecureStoreActiveAccountStorage, 'saveCompanyId'>,
    private readonly unregisterPush?: PushStep,
  ) {}

  /** Takes every step, whatever becomes of the others, and fails afterwards if one did. */
  async execute(): Promise<void> {
    const outcomes = [
      ...(await Promise.allSettled([this.unregisterPush?.execute()])),
      ...(await this.leaveCompany()),
      ...(await Promise.allSettled([this.clientSession.logout()])),
    ];
    // A load or a switch may have opened a company's session until the client's own was gone.
    if (this.staffSession.getCurrentSession()) outcomes.push(...(await this.leaveCompany()));
    const failure = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failure) throw failure.reason;
  }

  private leaveCompany() {
    return Promise.allSettled([this.staffSession.logout(), this.accountStorage.saveCompanyId(null)]);
  }
}
