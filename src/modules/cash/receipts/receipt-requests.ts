import { PARTY_TYPE } from '#/modules/finance';

/** A document that can be printed. Names are those of whom it is about. */
export type ReceiptRequest =
  /** For a client who was charged. */
  | { kind: 'charge'; transactionId: string; clientId: string; date: string }
  /** For an artist who was paid. */
  | { kind: 'payment'; transactionId: string; employeeId: string; date: string }
  /** An artist's account over a month, named by its first day. */
  | { kind: 'monthly'; employeeId: string; name: string; date: string }
  /** An artist's account as it was settled. */
  | { kind: 'cutoff'; employeeId: string; cutoffId: string; name: string }
  /** What the acting artist has earned. */
  | { kind: 'my-monthly' | 'my-commissions'; name: string; date: string }
  /** What the business took and paid. */
  | { kind: 'movements'; from: string; to: string };

/** An artist's account, to be sent to the artist's phone. */
export type StatementRequest = Extract<ReceiptRequest, { kind: 'monthly' | 'cutoff' }> & { phone: string };

const RECEIPT_KIND = { paymentToEmployee: 0, chargeToClient: 1 };

/** Where the ledger makes the document, and of what. */
export function toReceiptPost(request: ReceiptRequest, companyName: string): { path: string; body: object } {
  switch (request.kind) {
    case 'charge': {
      const { transactionId, clientId: partyId, date } = request;
      const party = { partyType: PARTY_TYPE.client, partyId };
      const kind = RECEIPT_KIND.chargeToClient;
      return { path: '/api/receipts', body: { transactionId, ...party, kind, companyName, date } };
    }
    case 'payment': {
      const { transactionId, employeeId: partyId, date } = request;
      const party = { partyType: PARTY_TYPE.employee, partyId };
      const kind = RECEIPT_KIND.paymentToEmployee;
      return { path: '/api/receipts', body: { transactionId, ...party, kind, companyName, date } };
    }
    case 'monthly': {
      const { employeeId: partyId, name: partyName, date } = request;
      const party = { partyType: PARTY_TYPE.employee, partyId, partyName };
      return { path: '/api/receipts/monthly', body: { ...party, companyName, date } };
    }
    case 'cutoff': {
      const { employeeId, cutoffId, name: partyName } = request;
      return { path: '/api/receipts/cutoff', body: { employeeId, cutoffId, partyName, companyName } };
    }
    case 'my-monthly':
    case 'my-commissions': {
      const { kind, name: partyName, date } = request;
      const path = kind === 'my-monthly' ? 'my-monthly' : 'my-commissions-report';
      return { path: `/api/receipts/${path}`, body: { partyName, companyName, date } };
    }
    case 'movements': {
      const { from, to } = request;
      return { path: '/api/receipts/business-movements-report', body: { from, to, companyName } };
    }
  }
}
