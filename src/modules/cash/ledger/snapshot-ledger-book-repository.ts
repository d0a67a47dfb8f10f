import { apiPath } from '#/core/http/api-path';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { inNamedRow } from '#/core/sync/snapshot-place';
import type { Snapshots } from '#/core/sync/snapshots';
import { keyedWrite } from '#/modules/cash/keyed-write';
import { PAYMENT_METHOD_CODE } from '#/modules/cash/records/payment-method';

import type { LedgerCollections } from './ledger-collections';
import type { CashMovementInput, RecurringInput } from './ledger-inputs';
import type { LedgerPeriod } from './ledger-lines';
import {
  type LedgerLine,
  type MovementsReport,
  MovementsReportDtoSchema,
  type RecurringExpense,
  TransactionIdDtoSchema,
} from './ledger-schemas';

const CASH_MOVEMENTS = { expense: 'expenses', income: 'cash-injections' };

/** No month has more of them: its days, its weeks and itself. */
const MAX_REPORTS = 38;

const reportOf = (companyId: string, from: string, to: string) =>
  inNamedRow<MovementsReport>(`ledger-book:v1:${companyId}`, `report:${from}:${to}`, MAX_REPORTS);

/** What a business takes and pays. */
export class SnapshotLedgerBookRepository {
  constructor(
    private readonly ledger: Pick<StaffHttpClient, 'get' | 'post' | 'put'>,
    private readonly snapshots: Snapshots,
    private readonly lists: LedgerCollections,
  ) {}

  /** Null before the first sync of just these days. */
  getLocalReport(companyId: string, from: string, to: string): Promise<MovementsReport | null> {
    return this.snapshots.read(reportOf(companyId, from, to));
  }

  syncReport(companyId: string, from: string, to: string): Promise<MovementsReport> {
    const path = '/api/transactions/booking-groups-report';
    return this.snapshots.sync(reportOf(companyId, from, to), async () =>
      MovementsReportDtoSchema.parse(
        await this.ledger.get(path, { companyId, params: { from, to }, verify: true }),
      ),
    );
  }

  /** Null before the first sync of all these days. */
  getLocalBusinessLines(
    companyId: string,
    period: LedgerPeriod,
    from: string,
    to: string,
  ): Promise<LedgerLine[] | null> {
    return this.lists.businessLines(companyId, period).read({ from, to });
  }

  syncBusinessLines(
    companyId: string,
    period: LedgerPeriod,
    from: string,
    to: string,
  ): Promise<LedgerLine[]> {
    return this.lists.businessLines(companyId, period).sync({ from, to });
  }

  /** Gives the id of its transaction. */
  async addCashMovement(companyId: string, input: CashMovementInput, key: string): Promise<string> {
    const { kind, date, amount, description, thirdPartyFunds: isThirdPartyFunds } = input;
    const body = { date, amount, paymentMethod: PAYMENT_METHOD_CODE[input.paymentMethod], description };
    const path = `/api/transactions/${CASH_MOVEMENTS[kind]}`;
    const { transactionId } = await keyedWrite(
      companyId,
      key,
      (options) =>
        this.ledger.post(path, kind === 'expense' ? { ...body, isThirdPartyFunds } : body, options),
      TransactionIdDtoSchema,
    );
    return transactionId;
  }

  /** `today` is the day on which the ledger takes it back. */
  async cancelCashMovement(
    companyId: string,
    kind: CashMovementInput['kind'],
    transactionId: string,
    today: string,
    key: string,
  ): Promise<void> {
    const path = apiPath`/api/transactions/${CASH_MOVEMENTS[kind]}/${transactionId}/cancel`;
    await keyedWrite(companyId, key, (options) => this.ledger.post(path, { date: today }, options));
  }

  /** Null before the first sync. */
  async getLocalRecurring(companyId: string): Promise<RecurringExpense[] | null> {
    const recurring = this.lists.recurringExpenses(companyId);
    const [expenses, syncedAt] = await Promise.all([recurring.readLocal(), recurring.lastSyncedAt()]);
    return syncedAt === null ? null : expenses;
  }

  syncRecurring(companyId: string): Promise<RecurringExpense[]> {
    return this.lists.recurringExpenses(companyId).sync();
  }

  async createRecurring(companyId: string, input: RecurringInput, key: string): Promise<void> {
    const body = { ...toRecurringBody(input), firstDueDate: input.dueDate };
    await keyedWrite(companyId, key, (options) => this.ledger.post('/api/recurring-expenses', body, options));
  }

  async updateRecurring(companyId: string, id: string, input: RecurringInput, key: string): Promise<void> {
    const body = { ...toRecurringBody(input), nextDueDate: input.dueDate, isActive: input.isActive };
    await keyedWrite(companyId, key, (options) =>
      this.ledger.put(apiPath`/api/recurring-expenses/${id}`, body, options),
    );
  }
}

function toRecurringBody({ description, amount, frequency, paymentMethod }: RecurringInput) {
  return {
    description,
    amount,
    frequency: frequency === 'weekly' ? 0 : 1,
    paymentMethod: PAYMENT_METHOD_CODE[paymentMethod],
  };
}
