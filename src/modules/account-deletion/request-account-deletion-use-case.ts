import { ConfirmationMismatchError, InvalidReauthError } from './errors';
import type { DeletionRequest, HttpAccountDeletionRepository } from './http-account-deletion-repository';
import { isCompleteReauth, isConfirmed } from './rules';
import type { AccountDeletionStatus } from './schemas';

export class RequestAccountDeletionUseCase {
  constructor(private readonly deletions: HttpAccountDeletionRepository) {}

  async execute(request: DeletionRequest): Promise<AccountDeletionStatus> {
    if (!isConfirmed(request.confirmation)) throw new ConfirmationMismatchError();
    if (!isCompleteReauth(request.reauth)) throw new InvalidReauthError();
    return this.deletions.request({ ...request, confirmation: request.confirmation.trim() });
  }
}
