import type { HttpAccountDeletionRepository } from './http-account-deletion-repository';
import type { AccountDeletionPreview, AccountDeletionStatus } from './schemas';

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
    return this.deletions.cancel();
  }
}
