import { BalanceChangedError, InvalidCashAmountError } from '#/modules/cash/errors';
import { isAmount } from '#/modules/cash/records/is-amount';

import type { HttpCashRegisterRepository } from './http-cash-register-repository';

const MAX_NOTE_LENGTH = 500;

export class CloseRegisterDayUseCase {
  constructor(private readonly register: HttpCashRegisterRepository) {}

  /**
   * `note` says why the counted cash isn't the expected one. Where nobody counted, the amount is what the day
   * `expectedOn` was to hold: if that has changed, nothing is sent, since the rest would be booked as missing.
   */
  async execute(
    companyId: string,
    sessionId: string,
    counted: number,
    note: string | null,
    key: string,
    expectedOn: string | null = null,
  ): Promise<void> {
    if (!isAmount(counted)) throw new InvalidCashAmountError();
    if (expectedOn !== null) {
      const { isOpen, currentExpectedAmount } = await this.register.day(companyId, expectedOn);
      // Of a closed day, the ledger tells whether this very try has closed it.
      if (isOpen && currentExpectedAmount !== counted) throw new BalanceChangedError();
    }
    const discrepancyNote = note?.trim().slice(0, MAX_NOTE_LENGTH) || null;
    await this.register.close(companyId, sessionId, counted, discrepancyNote, key);
  }
}
