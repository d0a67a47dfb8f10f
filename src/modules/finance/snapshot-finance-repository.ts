import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient, StaffRequestOptions } from '#/core/http/staff-http-client';
import { inRow } from '#/core/sync/snapshot-place';
import { Snapshots } from '#/core/sync/snapshots';

import {
  FINANCE_PARTS,
  type FinancePart,
  type FinanceParts,
  partsById,
  toBusinessFinance,
  toMyFinance,
} from './finance-parts';
import { monthOf, weekOf } from './finance-periods';
import type { BusinessFinance, MyFinance } from './finance-snapshots';
import { PARTY_TYPE } from './party-type';

interface PartRequest extends Omit<FinancePart, 'value'> {
  fetch: () => Promise<unknown>;
}

const GOAL_PATH = '/api/earnings-goals/mine';

const ofBusiness = (companyId: string) => `finance:${companyId}:business`;
const ofMember = (companyId: string, employeeId: string) => `finance:${companyId}:mine:${employeeId}`;

/** The figures of a business and of its staff. Each comes by itself: one that fails stays what it was, and this is told. */
export class SnapshotFinanceRepository {
  private readonly snapshots: Snapshots;

  constructor(
    private readonly ledger: Pick<StaffHttpClient, 'get' | 'put'>,
    private readonly store: SqliteRowStore,
  ) {
    this.snapshots = new Snapshots(store);
  }

  /** Null before the first sync. With a date, what is known of the register on another day counts as missing. */
  async getLocalBusiness(companyId: string, date?: string): Promise<BusinessFinance | null> {
    const parts = await this.readParts(ofBusiness(companyId));
    return parts && toBusinessFinance(parts, date);
  }

  async syncBusiness(companyId: string, date: string, includeBalances = true): Promise<BusinessFinance> {
    const get = this.getterOf(companyId);
    const [week, month] = [weekOf(date), monthOf(date)];
    const periods = { weekFrom: week.from, weekTo: week.to, monthFrom: month.from, monthTo: month.to };
    const balances = get('/api/transactions/balances', { partyType: PARTY_TYPE.employee });
    const { parts, ...state } = await this.syncParts(ofBusiness(companyId), `${date} ${includeBalances}`, [
      { id: 'revenue', fetch: get('/api/transactions/business-revenue-summary', { date }) },
      { id: 'cash', date, fetch: get('/api/transactions/today-cash-breakdown', { date }) },
      { id: 'register', date, fetch: get('/api/cash-register/status', { date }) },
      { id: 'balances', fetch: includeBalances ? balances : async () => [] },
      { id: 'stats', fetch: get('/api/transactions/business-dashboard-stats', periods) },
      { id: 'balance', fetch: get('/api/transactions/balance', { partyType: PARTY_TYPE.business }) },
    ]);
    return { ...toBusinessFinance(parts, date), ...state };
  }

  /** Null before the first sync, also when a goal has been set by then. */
  async getLocalMine(companyId: string, employeeId: string): Promise<MyFinance | null> {
    const parts = await this.readParts(ofMember(companyId, employeeId));
    return parts && (parts.has('earnings') || parts.has('activity')) ? toMyFinance(parts) : null;
  }

  async syncMine(companyId: string, employeeId: string, date: string): Promise<MyFinance> {
    const get = this.getterOf(companyId);
    const { parts, ...state } = await this.syncParts(ofMember(companyId, employeeId), date, [
      { id: 'earnings', fetch: get('/api/transactions/my-earnings-summary', { date }) },
      { id: 'goal', fetch: get(GOAL_PATH) },
      { id: 'activity', fetch: get('/api/transactions/my-recent-activity', { date }) },
    ]);
    return { ...toMyFinance(parts), ...state };
  }

  /** Gives the goal as the ledger keeps it. */
  async setEarningsGoal(
    companyId: string,
    employeeId: string,
    monthlyAmount: number,
  ): Promise<number | null> {
    const place = inRow<FinancePart<{ monthlyAmount: number | null }>>(
      ofMember(companyId, employeeId),
      'goal',
    );
    const goal = await this.snapshots.write(place, async () => {
      const answer = await this.ledger.put(GOAL_PATH, { monthlyAmount }, { companyId });
      return { id: 'goal', value: FINANCE_PARTS.goal.parse(answer) };
    });
    return goal.value.monthlyAmount;
  }

  private getterOf(companyId: string) {
    return (path: string, params?: StaffRequestOptions['params']) => () =>
      this.ledger.get(path, { companyId, params, verify: true });
  }

  /** Gives what is known after it, and fails only when nothing has come. */
  private async syncParts(
    collection: string,
    asked: string,
    requests: readonly PartRequest[],
  ): Promise<{ parts: FinanceParts; isPartlyOld?: boolean }> {
    const syncs = requests.map(({ id, date, fetch }) =>
      this.snapshots.sync(
        inRow<FinancePart>(collection, id),
        async () => ({ id, date, value: FINANCE_PARTS[id].parse(await fetch()) }),
        asked,
      ),
    );
    const settled = await Promise.allSettled(syncs);
    const came = settled.flatMap((sync) => (sync.status === 'fulfilled' ? [sync.value] : []));
    // Fails as the first of them did.
    if (came.length === 0) await syncs[0];
    const stored = await this.readParts(collection);
    const isOld = ({ id, date }: PartRequest, index: number) => {
      const part = stored?.get(id);
      return settled[index]?.status === 'rejected' && part !== undefined && part.date === date;
    };
    // What came counts also when the device has no room for it.
    const parts = new Map([...(stored ?? []), ...partsById(came)]);
    return { parts, ...(requests.some(isOld) && { isPartlyOld: true }) };
  }

  private async readParts(collection: string): Promise<FinanceParts | null> {
    const { rows, syncedAt } = await this.store.readAll(collection);
    return syncedAt === null ? null : partsById(rows.map(([, data]) => JSON.parse(data) as FinancePart));
  }
}
