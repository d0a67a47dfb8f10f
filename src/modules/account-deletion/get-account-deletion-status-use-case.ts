/*
 * Hands on the deletion status just as the repository reads it; errors pass through unchanged.
 */
import type { HttpAccountDeletionRepository } from './http-account-deletion-repository';
import type { AccountDeletionStatus } from './schemas';

export class GetAccountDeletionStatusUseCase {
  constructor(private readonly deletions: HttpAccountDeletionRepository) {}

  execute(): Promise<AccountDeletionStatus> {
    return this.deletions.getStatus();
  }
}
