import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { DateDeltaCollection } from '#/core/sync/date-delta-collection';
import { oneFor } from '#/core/sync/one-for';
import { PagedDeltaCollection } from '#/core/sync/paged-delta-collection';
import { type RowSchema, rowSchema } from '#/core/sync/row-schema';
import { PARTY_TYPE } from '#/modules/finance';

import type { LedgerPeriod } from './ledger-lines';
import {
  type Cutoff,
  CutoffDtoSchema,
  type LedgerLine,
  type RecurringExpense,
  RecurringExpenseDtoSchema,
  SyncedMovementDtoSchema,
} from './ledger-schemas';

/** Strict, since a list that lacks a line has another total. */
const LINES = rowSchema(
  SyncedMovementDtoSchema,
  ({ id, transactionId, createdAt }) => id || `${transactionId}:${createdAt}`,
  { strict: true },
);
const RECURRING = rowSchema(RecurringExpenseDtoSchema, ({ id }) => id);
const CUTOFFS = rowSchema(CutoffDtoSchema, ({ id }) => id);

/**
 * The lists of the ledger that the device keeps. There is one collection for each name, for good: some hold their rows
 * in memory, and a second one would bring back old ones.
 */
export class LedgerCollections {
  private readonly lines = new Map<string, DateDeltaCollection<LedgerLine>>();
  private readonly recurring = new Map<string, PagedDeltaCollection<RecurringExpense>>();
  private readonly cutoffs = new Map<string, PagedDeltaCollection<Cutoff>>();

  constructor(
    private readonly ledger: Pick<StaffHttpClient, 'get'>,
    private readonly store: SqliteRowStore,
  ) {}

  /** The business's own lines. Each period keeps its own, so that they don't push each other out. */
  businessLines(companyId: string, period: LedgerPeriod): DateDeltaCollection<LedgerLine> {
    return this.linesOf(companyId, `business:${period}`, PARTY_TYPE.business, null);
  }

  /** Holds one month at a time. */
  employeeLines(companyId: string, employeeId: string): DateDeltaCollection<LedgerLine> {
    return this.linesOf(companyId, `employee:${employeeId}`, PARTY_TYPE.employee, employeeId);
  }

  recurringExpenses(companyId: string): PagedDeltaCollection<RecurringExpense> {
    return oneFor(this.recurring, `recurring:v2:${companyId}`, (name) =>
      this.onePageList(companyId, name, '/api/recurring-expenses', RECURRING),
    );
  }

  employeeCutoffs(companyId: string, employeeId: string): PagedDeltaCollection<Cutoff> {
    const path = apiPath`/api/transactions/employees/${employeeId}/cutoffs`;
    return oneFor(this.cutoffs, `ledger-cutoffs:v1:${companyId}:${employeeId}`, (name) =>
      this.onePageList(companyId, name, path, CUTOFFS),
    );
  }

  private linesOf(
    companyId: string,
    owner: string,
    partyType: number,
    partyId: string | null,
  ): DateDeltaCollection<LedgerLine> {
    return oneFor(this.lines, `ledger-lines:v1:${companyId}:${owner}`, (name) => {
      return new DateDeltaCollection(
        this.store,
        name,
        LINES,
        ({ date }) => date,
        ({ from, to }, since, cursor) =>
          this.ledger.get('/api/transactions/party-movements', {
            companyId,
            params: { partyType, partyId, from, to, since, cursor },
          }),
      );
    });
  }

  /** These addresses know no cursor: asked for the next page, they would give the same one again. */
  private onePageList<Row>(
    companyId: string,
    name: string,
    path: string,
    schema: RowSchema<Row>,
  ): PagedDeltaCollection<Row> {
    return new PagedDeltaCollection(this.store, name, schema, async (since) => {
      const page = await this.ledger.get(path, { companyId, params: { since } });
      return { ...Object(page), nextCursor: null };
    });
  }
}
