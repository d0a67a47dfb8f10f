import { compareTexts } from '#/core/compare-texts';
import { localDataGeneration } from '#/core/data-generation';
import { apiPath } from '#/core/http/api-path';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { inNamedRow } from '#/core/sync/snapshot-place';
import type { Snapshots } from '#/core/sync/snapshots';
import { keyedWrite } from '#/modules/cash/keyed-write';
import { PAYMENT_METHOD_CODE } from '#/modules/cash/records/payment-method';
import { ArtistBalanceDtoSchema, ArtistEarningsDtoSchema, monthOf, PARTY_TYPE } from '#/modules/finance';
import { appendFile, type FormFile } from '#/platform/form-file';

import { EMPLOYEE_MOVEMENT_CODE } from './employee-movements';
import type { LedgerCollections } from './ledger-collections';
import type { EmployeeMovementInput } from './ledger-inputs';
import { latestFirst } from './ledger-lines';
import { type ArtistAccount, type LedgerLine, TransactionIdDtoSchema } from './ledger-schemas';

type ArtistNumbers = Pick<ArtistAccount, 'earnings' | 'balance'>;

const numbersOf = (companyId: string, employeeId: string) =>
  inNamedRow<ArtistNumbers>(`ledger-artist:v2:${companyId}:${employeeId}`, 'numbers');

/** What a business has with each of its artists. */
export class SnapshotArtistAccountsRepository {
  /** The device stores one month of an artist's lines. Whoever goes back to another finds it here. */
  private readonly monthsSeen = new Map<string, LedgerLine[]>();

  constructor(
    private readonly ledger: Pick<StaffHttpClient, 'get' | 'post' | 'postForm'>,
    private readonly snapshots: Snapshots,
    private readonly lists: LedgerCollections,
  ) {}

  /** With the lines of one month (YYYY-MM). Null when the device knows nothing of the artist. */
  async getLocalArtist(companyId: string, employeeId: string, month: string): Promise<ArtistAccount | null> {
    const settled = this.lists.employeeCutoffs(companyId, employeeId);
    const [numbers, heldLines, linesOfMonth, cutoffs, settledAt] = await Promise.all([
      this.snapshots.read(numbersOf(companyId, employeeId)),
      this.lists.employeeLines(companyId, employeeId).held(),
      this.storedMonth(companyId, employeeId, month),
      settled.readLocal(),
      settled.lastSyncedAt(),
    ]);
    if (!numbers && !heldLines && settledAt === null) return null;
    const seen = this.monthsSeen.get(monthKey(companyId, employeeId, month));
    return toArtistAccount(numbers, linesOfMonth ?? seen ?? [], cutoffs);
  }

  /** The ledger's latest word: above zero, the business owes it to the artist. */
  async balance(companyId: string, employeeId: string): Promise<number> {
    const params = { partyType: PARTY_TYPE.employee, partyId: employeeId };
    const account = await this.ledger.get('/api/transactions/balance', { companyId, params, verify: true });
    return ArtistBalanceDtoSchema.parse(account).balance;
  }

  /**
   * The earnings are those of `date`. What doesn't come stays what it was, and the account says so; but it fails when
   * nobody knows the month's lines, since an account without any would pass for one in which nothing has moved.
   */
  async syncArtist(
    companyId: string,
    employeeId: string,
    date: string,
    month: string,
  ): Promise<ArtistAccount> {
    const settled = this.lists.employeeCutoffs(companyId, employeeId);
    const numbers = this.syncNumbers(companyId, employeeId, date);
    const lines = this.syncMonth(companyId, employeeId, month);
    const cutoffs = settled.sync();
    const outcomes = await Promise.allSettled([numbers, lines, cutoffs]);
    // Fails as the first of them did.
    if (outcomes.every(({ status }) => status === 'rejected')) await numbers;
    return toArtistAccount(
      await numbers.catch(() => this.snapshots.read(numbersOf(companyId, employeeId))),
      await lines.catch(async (error) => {
        const stored = await this.storedMonth(companyId, employeeId, month);
        if (!stored) throw error;
        return stored;
      }),
      await cutoffs.catch(() => settled.readLocal()),
      outcomes.some(({ status }) => status === 'rejected'),
    );
  }

  /** Gives the id of its transaction. */
  async registerEmployeeMovement(
    companyId: string,
    { kind, paymentMethod, ...movement }: EmployeeMovementInput,
    key: string,
  ): Promise<string> {
    const body = {
      ...movement,
      kind: EMPLOYEE_MOVEMENT_CODE[kind],
      paymentMethod: paymentMethod && PAYMENT_METHOD_CODE[paymentMethod],
    };
    const path = '/api/transactions/employee-movements';
    const { transactionId } = await keyedWrite(
      companyId,
      key,
      (options) => this.ledger.post(path, body, options),
      TransactionIdDtoSchema,
    );
    return transactionId;
  }

  async uploadAttachment(companyId: string, transactionId: string, photo: FormFile): Promise<void> {
    const form = new FormData();
    await appendFile(form, 'file', photo);
    await this.ledger.postForm(apiPath`/api/transactions/${transactionId}/attachment`, form, { companyId });
  }

  /** `today` is the day on which the ledger takes it back. */
  async cancelEmployeeMovement(
    companyId: string,
    transactionId: string,
    today: string,
    key: string,
  ): Promise<void> {
    const path = apiPath`/api/transactions/employee-movements/${transactionId}/cancel`;
    await keyedWrite(companyId, key, (options) => this.ledger.post(path, { date: today }, options));
  }

  private syncNumbers(companyId: string, employeeId: string, date: string): Promise<ArtistNumbers> {
    const params = { partyType: PARTY_TYPE.employee, partyId: employeeId, date };
    return this.snapshots.sync(
      numbersOf(companyId, employeeId),
      async () => {
        const [earnings, balance] = await Promise.all([
          this.ledger.get('/api/transactions/earnings-summary', { companyId, params, verify: true }),
          this.balance(companyId, employeeId),
        ]);
        return { earnings: ArtistEarningsDtoSchema.parse(earnings), balance };
      },
      date,
    );
  }

  private async syncMonth(companyId: string, employeeId: string, month: string): Promise<LedgerLine[]> {
    const lines = await this.lists.employeeLines(companyId, employeeId).sync(monthOf(month));
    this.monthsSeen.set(monthKey(companyId, employeeId, month), lines);
    return lines;
  }

  private storedMonth(companyId: string, employeeId: string, month: string): Promise<LedgerLine[] | null> {
    return this.lists.employeeLines(companyId, employeeId).read(monthOf(month));
  }
}

/** With the data generation, so that nobody meets what another person has seen. */
function monthKey(companyId: string, employeeId: string, month: string): string {
  return [localDataGeneration(), companyId, employeeId, month].join(':');
}

function toArtistAccount(
  numbers: ArtistNumbers | null,
  movements: readonly LedgerLine[],
  cutoffs: ArtistAccount['cutoffs'],
  isPartlyOld = false,
): ArtistAccount {
  return {
    isPartlyOld,
    earnings: numbers?.earnings ?? null,
    balance: numbers?.balance ?? null,
    movements: [...movements].sort(latestFirst),
    cutoffs: [...cutoffs].sort((a, b) => compareTexts(b.date, a.date)),
  };
}
