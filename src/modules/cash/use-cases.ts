import type { DeltaBillingRepository } from './charges/delta-billing-repository';
import type { DeltaUnbilledVisitsRepository } from './charges/delta-unbilled-visits-repository';
import type { HttpCashRegisterRepository } from './register/http-cash-register-repository';

export class GetLocalCashGateUseCase {
  constructor(private readonly register: HttpCashRegisterRepository) {}

  execute(companyId: string) {
    return this.register.getLocalGate(companyId);
  }
}

export class ReopenCashRegisterUseCase {
  constructor(private readonly register: HttpCashRegisterRepository) {}

  execute(companyId: string, sessionId: string, key: string) {
    return this.register.reopen(companyId, sessionId, key);
  }
}

export class GetLocalChargeStatusesUseCase {
  constructor(private readonly billing: DeltaBillingRepository) {}

  execute(companyId: string, month: string) {
    return this.billing.getLocalChargeStatuses(companyId, month);
  }
}

export class SyncChargeStatusesUseCase {
  constructor(private readonly billing: DeltaBillingRepository) {}

  execute(companyId: string, month: string) {
    return this.billing.syncChargeStatuses(companyId, month);
  }
}

export class GetChargeStatusUseCase {
  constructor(private readonly billing: DeltaBillingRepository) {}

  execute(companyId: string, bookingGroupId: string) {
    return this.billing.chargeStatus(companyId, bookingGroupId);
  }
}

export class CancelChargeUseCase {
  constructor(private readonly billing: DeltaBillingRepository) {}

  execute(companyId: string, bookingGroupId: string, today: string, key: string) {
    return this.billing.cancelCharge(companyId, bookingGroupId, today, key);
  }
}

export class GetLocalUnbilledVisitsUseCase {
  constructor(private readonly visits: DeltaUnbilledVisitsRepository) {}

  execute(companyId: string) {
    return this.visits.getLocalUnbilled(companyId);
  }
}

export class SyncUnbilledVisitsUseCase {
  constructor(private readonly visits: DeltaUnbilledVisitsRepository) {}

  execute(companyId: string) {
    return this.visits.syncUnbilled(companyId);
  }
}

export class GetUnbilledVisitsSyncedAtUseCase {
  constructor(private readonly visits: DeltaUnbilledVisitsRepository) {}

  execute(companyId: string) {
    return this.visits.unbilledSyncedAt(companyId);
  }
}
