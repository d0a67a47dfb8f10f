import { BalanceChangedError } from '#/modules/cash/errors';
import type { FormFile } from '#/platform/form-file';

import { movementNeedsPayment } from './employee-movements';
import type { EmployeeMovementInput } from './ledger-inputs';
import type { SnapshotArtistAccountsRepository } from './snapshot-artist-accounts-repository';
import { validateMovement } from './validate-movement';

export interface EmployeeMovementResult {
  transactionId: string;
  /** The movement stands; only its photo is missing. */
  attachmentFailed: boolean;
}

export class RegisterEmployeeMovementUseCase {
  constructor(private readonly accounts: SnapshotArtistAccountsRepository) {}

  /** `proposedFrom` is the balance that gave the amount, unless somebody typed it: with another, nothing is sent. */
  async execute(
    companyId: string,
    input: EmployeeMovementInput,
    photo: FormFile | null,
    key: string,
    proposedFrom: number | null = null,
  ): Promise<EmployeeMovementResult> {
    validateMovement(input);
    if (
      proposedFrom !== null &&
      proposedFrom !== (await this.accounts.balance(companyId, input.employeeId))
    ) {
      throw new BalanceChangedError();
    }
    const transactionId = await this.accounts.registerEmployeeMovement(
      companyId,
      {
        ...input,
        description: input.description.trim(),
        paymentMethod: movementNeedsPayment(input.kind) ? (input.paymentMethod ?? 'cash') : null,
      },
      key,
    );
    const attachmentFailed =
      photo !== null &&
      (await this.accounts.uploadAttachment(companyId, transactionId, photo).then(
        () => false,
        () => true,
      ));
    return { transactionId, attachmentFailed };
  }
}
