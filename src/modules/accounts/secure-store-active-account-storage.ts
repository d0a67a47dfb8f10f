import type { SecureStorage } from '#/platform/secure-storage';
import { createSerialQueue } from '#/platform/serial-queue';

const ACTIVE_ACCOUNT_KEY = 'quorvane.accounts.active-company-id';

/** The company chosen last, kept across restarts; null stands for the personal account. */
export class SecureStoreActiveAccountStorage {
  /** Phones may answer an earlier read after a later write. */
  private readonly inOrder = createSerialQueue();

  constructor(private readonly storage: SecureStorage) {}

  getSavedCompanyId(): Promise<string | null> {
    return this.inOrder.run(() => this.storage.getItem(ACTIVE_ACCOUNT_KEY));
  }

  saveCompanyId(companyId: string | null): Promise<void> {
    return this.inOrder.run(() =>
      companyId
        ? this.storage.setItem(ACTIVE_ACCOUNT_KEY, companyId)
        : this.storage.removeItem(ACTIVE_ACCOUNT_KEY),
    );
  }
}
