import type { RegisterEntry } from '#/modules/cash/records/register-schemas';
import type { RegisterDay } from '#/modules/finance';

import type { HttpCashRegisterRepository } from './http-cash-register-repository';

export interface RegisterDayView {
  day: RegisterDay;
  entries: RegisterEntry[];
}

export class GetRegisterDayUseCase {
  constructor(private readonly register: HttpCashRegisterRepository) {}

  /** Without a session there are no entries. */
  async execute(companyId: string, date: string, sessionId: string | null): Promise<RegisterDayView> {
    const [day, entries] = await Promise.all([
      this.register.day(companyId, date),
      sessionId === null ? [] : this.register.dayEntries(companyId, sessionId),
    ]);
    return { day, entries };
  }
}
