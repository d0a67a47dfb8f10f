import type { Infrastructure } from '#/core/infrastructure';

import { CancelAccountDeletionUseCase } from './cancel-account-deletion-use-case';
import { GetAccountDeletionPreviewUseCase } from './get-account-deletion-preview-use-case';
import { GetAccountDeletionStatusUseCase } from './get-account-deletion-status-use-case';
import { HttpAccountDeletionRepository } from './http-account-deletion-repository';
import { RequestAccountDeletionUseCase } from './request-account-deletion-use-case';

export function createAccountDeletionModule({ httpClient }: Pick<Infrastructure, 'httpClient'>) {
  const deletions = new HttpAccountDeletionRepository(httpClient);
  return {
    getAccountDeletionStatusUseCase: new GetAccountDeletionStatusUseCase(deletions),
    getAccountDeletionPreviewUseCase: new GetAccountDeletionPreviewUseCase(deletions),
    requestAccountDeletionUseCase: new RequestAccountDeletionUseCase(deletions),
    cancelAccountDeletionUseCase: new CancelAccountDeletionUseCase(deletions),
  };
}
