import { InvalidLedgerInputError } from '#/modules/cash/errors';

import type { HttpReceiptsRepository } from './http-receipts-repository';
import type { StatementRequest } from './receipt-requests';

const MIN_PHONE_DIGITS = 7;

export class SendStatementWhatsAppUseCase {
  constructor(private readonly receipts: HttpReceiptsRepository) {}

  async execute(companyId: string, request: StatementRequest, companyName: string): Promise<void> {
    const digits = request.phone.replace(/\D/g, '');
    if (digits.length < MIN_PHONE_DIGITS) throw new InvalidLedgerInputError('description');
    await this.receipts.sendStatementWhatsApp(companyId, request, companyName);
  }
}
