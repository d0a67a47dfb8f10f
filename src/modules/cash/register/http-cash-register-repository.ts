import { apiPath } from '#/core/http/api-path';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { inNamedRow } from '#/core/sync/snapshot-place';
import type { Snapshots } from '#/core/sync/snapshots';
import type { CashGateSnapshot } from '#/modules/cash/gate/gate-step';
import { keyedWrite } from '#/modules/cash/keyed-write';
import {
  CashBreakdownTotalDtoSchema,
  RegisterDayDetailDtoSchema,
  type RegisterEntry,
  type UnclosedPrior,
  UnclosedPriorDtoSchema,
} from '#/modules/cash/records/register-schemas';
import { type RegisterDay, RegisterDayDtoSchema } from '#/modules/finance';

const gateOf = (companyId: string) => inNamedRow<CashGateSnapshot>(`cash-gate:v1:${companyId}`, 'gate');

/** The days of a company's cash register. Each time that one is opened begins a session. */
export class HttpCashRegisterRepository {
  constructor(
    private readonly ledger: Pick<StaffHttpClient, 'get' | 'post'>,
    private readonly snapshots: Snapshots,
  ) {}

  /** Null before the first check. */
  getLocalGate(companyId: string): Promise<CashGateSnapshot | null> {
    return this.snapshots.read(gateOf(companyId));
  }

  /** Keeps what the check finds. One that runs is shared by those who ask the same, unless something was written since. */
  syncGate(
    companyId: string,
    check: () => Promise<CashGateSnapshot>,
    asked: string,
  ): Promise<CashGateSnapshot> {
    return this.snapshots.sync(gateOf(companyId), check, asked);
  }

  async pendingPrior(companyId: string, today: string): Promise<UnclosedPrior | null> {
    const answer = await this.ledger.get('/api/cash-register/pending', { companyId, params: { today } });
    return UnclosedPriorDtoSchema.parse(answer);
  }

  async day(companyId: string, date: string): Promise<RegisterDay> {
    const answer = await this.ledger.get('/api/cash-register/status', { companyId, params: { date } });
    return RegisterDayDtoSchema.parse(answer);
  }

  /** What was taken on a day. */
  async dayTotal(companyId: string, date: string): Promise<number> {
    const path = '/api/transactions/today-cash-breakdown';
    const answer = await this.ledger.get(path, { companyId, params: { date } });
    return CashBreakdownTotalDtoSchema.parse(answer).total;
  }

  async dayEntries(companyId: string, sessionId: string): Promise<RegisterEntry[]> {
    const answer = await this.ledger.get(apiPath`/api/cash-register/${sessionId}/detail`, { companyId });
    return RegisterDayDetailDtoSchema.parse(answer);
  }

  async open(companyId: string, date: string, openingAmount: number, key: string): Promise<void> {
    const body = { date, openingAmount };
    await keyedWrite(companyId, key, (options) => this.ledger.post('/api/cash-register/open', body, options));
  }

  async close(
    companyId: string,
    sessionId: string,
    countedAmount: number,
    discrepancyNote: string | null,
    key: string,
  ): Promise<void> {
    const body = { countedAmount, discrepancyNote };
    const path = apiPath`/api/cash-register/${sessionId}/close`;
    await keyedWrite(companyId, key, (options) => this.ledger.post(path, body, options));
  }

  async reopen(companyId: string, sessionId: string, key: string): Promise<void> {
    const path = apiPath`/api/cash-register/${sessionId}/reopen`;
    await keyedWrite(companyId, key, (options) => this.ledger.post(path, undefined, options));
  }
}
