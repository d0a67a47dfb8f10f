import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { bookOf, type Cutoff, fromCents } from '../ledger/book';
import { createBookReader } from '../ledger/book-reader';
import { isWithin } from '../ledger/figures';
import { LEDGER_LISTS } from '../ledger/lists';
import { movementsReport } from '../ledger/movements-report';
import { accountOf, entriesOf, PartyQuery, toLine } from '../ledger/party-lines';
import { PageQuery } from '../page-query';
import { photoIn } from '../photo-in';
import { demand } from '../staff-rights';

const PATH = '/api/transactions';

const Range = z.object({ from: z.iso.date(), to: z.iso.date() });
const LinesQuery = PartyQuery.extend(Range.shape).extend(PageQuery.shape);

type IdRequest = FastifyRequest<{ Params: { id: string } }>;

/** What stands in the book, line by line, and the photos that prove it. */
export const addLedgerBook: Area = (api, world, sessions) => {
  const bookReadBy = createBookReader(world, sessions);

  api.get(`${PATH}/booking-groups-report`, async (request) =>
    movementsReport(bookReadBy(request).book, Range.parse(request.query)),
  );

  api.get(`${PATH}/party-movements`, async (request) => {
    const { book } = bookReadBy(request);
    const { since, cursor, pageSize, from, to, ...party } = LinesQuery.parse(request.query);
    const account = accountOf(party);
    const [syncedAt = world.now(), start = 0] = cursor?.split('/') ?? [];
    const entries = entriesOf(book, account).filter(
      (entry) => isWithin({ from, to }, entry) && (!since || entry.changedAt > since),
    );
    const end = Number(start) + pageSize;
    return {
      changed: entries.slice(Number(start), end).map((entry) => toLine(account, entry)),
      removedIds: [],
      syncedAt,
      nextCursor: end < entries.length ? `${syncedAt}/${end}` : null,
    };
  });

  api.get(`${PATH}/employees/:id/cutoffs`, async (request: IdRequest) => {
    const { company } = bookReadBy(request);
    const page = world.journal.page<Cutoff>(
      company,
      LEDGER_LISTS.cutoffs,
      PageQuery.parse(request.query),
      ({ employeeId }) => employeeId === request.params.id,
    );
    const changed = page.changed.map(({ id, date, remainingBalance }) => ({
      id,
      date,
      remainingBalance: fromCents(remainingBalance),
    }));
    return { ...page, changed };
  });

  /** Nobody can ask for it again: the app only sends them. */
  api.post(`${PATH}/:id/attachment`, async (request: IdRequest) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'ledger.transactions.create');
    const book = bookOf(company, world);
    const { id } = request.params;
    if (!book.entries.some(({ transactionId }) => transactionId === id)) {
      throw new ApiError(404, 'TRANSACTION_NOT_FOUND');
    }
    book.attachments.set(id, photoIn(request));
    return {};
  });
};
