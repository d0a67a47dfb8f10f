import type { KeyValueStorage } from '#/platform/key-value-storage';

const KEY = 'moderation.terms-agreed-at-sign-in';

/** Remembers that the user ticked the terms when signing in, until the server knows. */
export class LocalTermsAgreementStorage {
  constructor(private readonly storage: KeyValueStorage) {}

  async wasAgreed(): Promise<boolean> {
    return (await this.storage.getItem(KEY)) === '1';
  }

  setAgreed(): Promise<void> {
    return this.storage.setItem(KEY, '1');
  }

  clear(): Promise<void> {
    return this.storage.removeItem(KEY);
  }
}
