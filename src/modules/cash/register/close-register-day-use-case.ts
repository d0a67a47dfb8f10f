import { PersonLeftError } from '#/core/data-generation';
import { BalanceChangedError, InvalidCashAmountError } from '#/modules/cash/errors';
import { isAmount } from '#/modules/cash/records/is-amount';

import type { HttpCashRegisterRepository } from './http-cash-register-repository';

const MAX_NOTE_LENGTH = 500;

/** What people were shown that a day (YYYY-MM-DD) is to hold. */
export interface ExpectedCash {
  date: string;
  amount: number;
}

export class CloseRegisterDayUseCase {
  constructor(private readonly register: HttpCashRegisterRepository) {}

  /**
   * `note` says why the counted cash isn't the expected one; it is null when nobody counted. When the day expects
   * something else by now, nothing is sent: what a colleague has just taken would be booked as missing.
   */
  async execute(
    companyId: string,
    sessionId: string,
    counted: number,
    note: string | null,
    key: string,
    expected: ExpectedCash | null = null,
  ): Promise<void> {
    if (!isAmount(counted)) throw new InvalidCashAmountError();
    if (expected) {
      const day = await this.register.day(companyId, expected.date).catch((error) => {
        if (note === null || error instanceof PersonLeftError) throw error;
        // What was counted holds, also when the ledger doesn't tell of the day.
        return null;
      });
      // Of a closed day, the ledger tells whether this very try has closed it.
      const isStillOpen = day?.isOpen && !day.isClosed;
      if (isStillOpen && day.currentExpectedAmount !== expected.amount) throw new BalanceChangedError();
    }
    const discrepancyNote = note?.trim().slice(0, MAX_NOTE_LENGTH) || null;
    await this.register.close(companyId, sessionId, counted, discrepancyNote, key);
  }
}
