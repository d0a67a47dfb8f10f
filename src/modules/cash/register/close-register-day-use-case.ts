import { InvalidCashAmountError } from '#/modules/cash/errors';
import { isAmount } from '#/modules/cash/records/is-amount';

import type { HttpCashRegisterRepository } from './http-cash-register-repository';

const MAX_NOTE_LENGTH = 500;

export class CloseRegisterDayUseCase {
  constructor(private readonly register: HttpCashRegisterRepository) {}

  /** `note` says why the counted cash isn't the expected one. */
  async execute(
    companyId: string,
    sessionId: string,
    counted: number,
    note: string | null,
    key: string,
  ): Promise<void> {
    if (!isAmount(counted)) throw new InvalidCashAmountError();
    const discrepancyNote = note?.trim().slice(0, MAX_NOTE_LENGTH) || null;
    await this.register.close(companyId, sessionId, counted, discrepancyNote, key);
  }
}
