import { InvalidCashAmountError } from '#/modules/cash/errors';
import { isAmount } from '#/modules/cash/records/is-amount';

import type { HttpCashRegisterRepository } from './http-cash-register-repository';

export class OpenCashRegisterUseCase {
  constructor(private readonly register: HttpCashRegisterRepository) {}

  async execute(companyId: string, date: string, openingAmount: number, key: string): Promise<void> {
    if (!isAmount(openingAmount)) throw new InvalidCashAmountError();
    await this.register.open(companyId, date, openingAmount, key);
  }
}
