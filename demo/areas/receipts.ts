import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { clientWith } from '../clients';
import { employeeName } from '../companies';
import { bookOf } from '../ledger/book';
import { documentPage } from '../ledger/document-page';
import {
  cutoffStatement,
  type Document,
  movementsDocument,
  receiptOf,
  statementOf,
} from '../ledger/documents';
import type { Sessions } from '../sessions';
import { demand, demandAny } from '../staff-rights';

const PATH = '/api/receipts';
const LINK_LIFETIME_MS = 15 * 60 * 1000;

const date = z.iso.date();
const Receipt = z.object({ transactionId: z.string(), partyType: z.literal([1, 2]), partyId: z.string() });
const Monthly = z.object({ partyId: z.string(), date });
const AtCutoff = z.object({ employeeId: z.string(), cutoffId: z.string() });
const Own = z.object({ date });
const Range = z.object({ from: date, to: date });

type IdRequest = FastifyRequest<{ Params: { id: string } }>;

/** Pages to print or to send, each made anew. */
export const addReceipts: Area = (api, world, sessions) => {
  const pages = new Map<string, { companyId: string; page: string }>();
  const links = new Map<string, { page: string; expiresAt: number }>();

  /** Answers with the id of what was made. */
  function serve(path: string, make: (job: ReturnType<Sessions['staff']>, body: unknown) => Document | null) {
    api.post(PATH + path, async (request) => {
      const job = sessions.staff(request);
      const document = make(job, request.body);
      if (!document) throw new ApiError(404, 'TRANSACTION_NOT_FOUND');
      const id = randomUUID();
      pages.set(id, { companyId: job.company.id, page: documentPage(job.company, document) });
      return { id };
    });
  }

  serve('', ({ company, member }, body) => {
    demandAny(member, /^ledger\.(billing\.manage|transactions\.read)$/);
    const { transactionId, partyType, partyId } = Receipt.parse(body);
    const client = partyType === 2 && clientWith(partyId, company.id, world);
    const name = client ? client.name : employeeName(company, partyId);
    return receiptOf(bookOf(company, world), transactionId, name ?? '');
  });

  serve('/monthly', ({ company, member }, body) => {
    demand(member, 'ledger.transactions.read');
    const { partyId, date } = Monthly.parse(body);
    const name = employeeName(company, partyId) ?? '';
    return statementOf(bookOf(company, world), `employee/${partyId}`, name, date);
  });

  serve('/cutoff', ({ company, member }, body) => {
    demand(member, 'ledger.transactions.read');
    const { employeeId, cutoffId } = AtCutoff.parse(body);
    const book = bookOf(company, world);
    const cutoff = book.cutoffs.find(({ id }) => id === cutoffId);
    return cutoff ? cutoffStatement(book, cutoff, employeeName(company, employeeId) ?? '') : null;
  });

  for (const [path, type] of [
    ['/my-monthly', undefined],
    ['/my-commissions-report', 'commission'],
  ] as const) {
    serve(path, ({ company, member, person }, body) => {
      if (!member.employeeId) throw new ApiError(403, 'FORBIDDEN');
      const account = `employee/${member.employeeId}` as const;
      return statementOf(bookOf(company, world), account, person.name ?? '', Own.parse(body).date, type);
    });
  }

  serve('/business-movements-report', ({ company, member }, body) => {
    demand(member, 'ledger.transactions.read');
    return movementsDocument(bookOf(company, world), Range.parse(body));
  });

  for (const path of ['/monthly/send-whatsapp', '/cutoff/send-whatsapp']) {
    api.post(PATH + path, async (request) => {
      demand(sessions.staff(request).member, 'ledger.transactions.read');
      return {};
    });
  }

  api.post(`${PATH}/:id/link`, async (request: IdRequest) => {
    const { company } = sessions.staff(request);
    const made = pages.get(request.params.id);
    if (made?.companyId !== company.id) throw new ApiError(404, 'RECEIPT_NOT_FOUND');
    const token = randomUUID();
    const expiresAt = Date.now() + LINK_LIFETIME_MS;
    links.set(token, { page: made.page, expiresAt });
    return { path: `${PATH}/pages/${token}`, expiresAt: new Date(expiresAt).toISOString() };
  });

  /** Whoever has the link may read it, for a while. */
  api.get(`${PATH}/pages/:id`, async (request: IdRequest, reply) => {
    const link = links.get(request.params.id);
    if (!link || link.expiresAt < Date.now()) throw new ApiError(404, 'RECEIPT_NOT_FOUND');
    return reply.type('text/html; charset=utf-8').send(link.page);
  });
};
