/*
 * Reads the deletion's status and preview, and takes a deletion back. The reads go straight to the
 * repository, while cancelling is settled against the status that the server holds.
 */
import type { HttpAccountDeletionRepository } from './http-account-deletion-repository';
import type { AccountDeletionPreview, AccountDeletionStatus } from './schemas';
import { settleDeletion } from './settle-deletion';

export class GetAccountDeletionStatusUseCase {
  constructor(private readonly deletions: HttpAccountDeletionRepository) {}

  execute(): Promise<AccountDeletionStatus> {
    return this.deletions.getStatus();
  }
}

export class GetAccountDeletionPreviewUseCase {
  constructor(private readonly deletions: HttpAccountDeletionRepository) {}

  execute(): Promise<AccountDeletionPreview> {
    return this.deletions.getPreview();
  }
}

export class CancelAccountDeletionUseCase {
  constructor(private readonly deletions: HttpAccountDeletionRepository) {}

  execute(): Promise<AccountDeletionStatus> {
    // False is the pending state to look for: a status that is no longer pending shows that the
    // cancellation went through.
    return settleDeletion(this.deletions, false, () => this.deletions.cancel());
  }
}
