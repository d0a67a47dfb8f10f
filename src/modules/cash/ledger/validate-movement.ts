import { InvalidLedgerInputError } from '#/modules/cash/errors';

const MAX_DESCRIPTION = 500;

export function validateMovement({ amount, description }: { amount: number; description: string }): void {
  if (!(amount > 0)) throw new InvalidLedgerInputError('amount');
  if (!description.trim() || description.length > MAX_DESCRIPTION) {
    throw new InvalidLedgerInputError('description');
  }
}
