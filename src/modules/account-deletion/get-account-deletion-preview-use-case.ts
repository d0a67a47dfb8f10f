/*
 * Hands on the preview of a deletion just as the repository reads it; errors pass through
 * unchanged.
 */
import type { HttpAccountDeletionRepository } from './http-account-deletion-repository';
import type { AccountDeletionPreview } from './schemas';

export class GetAccountDeletionPreviewUseCase {
  constructor(private readonly deletions: HttpAccountDeletionRepository) {}

  execute(): Promise<AccountDeletionPreview> {
    return this.deletions.getPreview();
  }
}
