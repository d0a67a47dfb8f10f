import { z } from 'zod';

import { apiPath } from '#/core/http/api-path';
import type { StaffHttpClient } from '#/core/http/staff-http-client';

import { type ReceiptRequest, type StatementRequest, toReceiptPost } from './receipt-requests';

const ReceiptDtoSchema = z.object({ id: z.string() });
const ReceiptLinkDtoSchema = z.object({ path: z.string(), expiresAt: z.string() });

/** The ledger makes a document anew each time that it is asked for. */
export class HttpReceiptsRepository {
  constructor(
    private readonly ledger: Pick<StaffHttpClient, 'post'>,
    private readonly ledgerBaseUrl: string,
  ) {}

  /** An address that opens the document for a while, without a sign-in. */
  async receiptLink(companyId: string, request: ReceiptRequest, companyName: string): Promise<string> {
    const { path, body } = toReceiptPost(request, companyName);
    const { id } = ReceiptDtoSchema.parse(await this.ledger.post(path, body, { companyId }));
    const link = await this.ledger.post(apiPath`/api/receipts/${id}/link`, undefined, { companyId });
    return new URL(ReceiptLinkDtoSchema.parse(link).path, this.ledgerBaseUrl).href;
  }

  async sendStatementWhatsApp(
    companyId: string,
    request: StatementRequest,
    companyName: string,
  ): Promise<void> {
    const { employeeId, name: partyName, phone: artistPhone } = request;
    const statement = { employeeId, partyName, companyName, artistPhone };
    await (request.kind === 'monthly'
      ? this.ledger.post(
          '/api/receipts/monthly/send-whatsapp',
          { ...statement, date: request.date },
          { companyId },
        )
      : this.ledger.post(
          '/api/receipts/cutoff/send-whatsapp',
          { ...statement, cutoffId: request.cutoffId },
          { companyId },
        ));
  }
}
