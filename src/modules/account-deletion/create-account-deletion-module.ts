/*
 * Builds the account deletion use cases from the shared HTTP client. They are made once per call
 * and hold no state of their own beyond the repository, through which each of them reaches the
 * server.
 */
import type { Infrastructure } from '#/core/infrastructure';

import { HttpAccountDeletionRepository } from './http-account-deletion-repository';
import { RequestAccountDeletionUseCase } from './request-account-deletion-use-case';
import {
  CancelAccountDeletionUseCase,
  GetAccountDeletionPreviewUseCase,
  GetAccountDeletionStatusUseCase,
} from './use-cases';

export function createAccountDeletionModule({ httpClient }: Pick<Infrastructure, 'httpClient'>) {
  // One repository serves all four use cases.
  const deletions = new HttpAccountDeletionRepository(httpClient);
  return {
    getAccountDeletionStatusUseCase: new GetAccountDeletionStatusUseCase(deletions),
    getAccountDeletionPreviewUseCase: new GetAccountDeletionPreviewUseCase(deletions),
    requestAccountDeletionUseCase: new RequestAccountDeletionUseCase(deletions),
    cancelAccountDeletionUseCase: new CancelAccountDeletionUseCase(deletions),
  };
}
