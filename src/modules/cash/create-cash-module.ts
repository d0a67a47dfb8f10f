import type { Infrastructure } from '#/core/infrastructure';
import { Snapshots } from '#/core/sync/snapshots';
import type { createAgendaModule } from '#/modules/agenda';

import { ChargeVisitUseCase } from './charges/charge-visit-use-case';
import { CompleteBookingsUseCase } from './charges/complete-bookings-use-case';
import { DeltaBillingRepository } from './charges/delta-billing-repository';
import { DeltaUnbilledVisitsRepository } from './charges/delta-unbilled-visits-repository';
import { GetChargeMessagesUseCase } from './charges/get-charge-messages-use-case';
import { CheckCashGateUseCase } from './gate/check-cash-gate-use-case';
import { CloseRegisterDayUseCase } from './register/close-register-day-use-case';
import { GetRegisterDayUseCase } from './register/get-register-day-use-case';
import { HttpCashRegisterRepository } from './register/http-cash-register-repository';
import { OpenCashRegisterUseCase } from './register/open-cash-register-use-case';
import {
  CancelChargeUseCase,
  GetChargeStatusUseCase,
  GetLocalCashGateUseCase,
  GetLocalChargeStatusesUseCase,
  GetLocalUnbilledVisitsUseCase,
  GetUnbilledVisitsSyncedAtUseCase,
  ReopenCashRegisterUseCase,
  SyncChargeStatusesUseCase,
  SyncUnbilledVisitsUseCase,
} from './use-cases';

export function createCashModule(
  {
    ledgerHttpClient,
    staffHttpClient,
    rowStore,
  }: Pick<Infrastructure, 'ledgerHttpClient' | 'staffHttpClient' | 'rowStore'>,
  agenda: Pick<
    ReturnType<typeof createAgendaModule>,
    'syncAgendaBookingsUseCase' | 'getBookingDetailUseCase'
  >,
) {
  const snapshots = new Snapshots(rowStore);
  const register = new HttpCashRegisterRepository(ledgerHttpClient, snapshots);
  const billing = new DeltaBillingRepository(ledgerHttpClient, staffHttpClient, rowStore);
  const unbilledVisits = new DeltaUnbilledVisitsRepository(staffHttpClient, rowStore);
  const completeBookingsUseCase = new CompleteBookingsUseCase(billing, agenda);
  return {
    getLocalCashGateUseCase: new GetLocalCashGateUseCase(register),
    checkCashGateUseCase: new CheckCashGateUseCase(register, billing, agenda),
    getRegisterDayUseCase: new GetRegisterDayUseCase(register),
    openCashRegisterUseCase: new OpenCashRegisterUseCase(register),
    closeRegisterDayUseCase: new CloseRegisterDayUseCase(register),
    reopenCashRegisterUseCase: new ReopenCashRegisterUseCase(register),
    getLocalChargeStatusesUseCase: new GetLocalChargeStatusesUseCase(billing),
    syncChargeStatusesUseCase: new SyncChargeStatusesUseCase(billing),
    getChargeStatusUseCase: new GetChargeStatusUseCase(billing),
    getLocalUnbilledVisitsUseCase: new GetLocalUnbilledVisitsUseCase(unbilledVisits),
    syncUnbilledVisitsUseCase: new SyncUnbilledVisitsUseCase(unbilledVisits),
    getUnbilledVisitsSyncedAtUseCase: new GetUnbilledVisitsSyncedAtUseCase(unbilledVisits),
    getChargeMessagesUseCase: new GetChargeMessagesUseCase(billing),
    chargeVisitUseCase: new ChargeVisitUseCase(billing, completeBookingsUseCase),
    completeBookingsUseCase,
    cancelChargeUseCase: new CancelChargeUseCase(billing),
  };
}
