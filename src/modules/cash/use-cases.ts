import type { DeltaBillingRepository } from './charges/delta-billing-repository';
import type { DeltaUnbilledVisitsRepository } from './charges/delta-unbilled-visits-repository';
import type { HttpCashRegisterRepository } from './register/http-cash-register-repository';
import type { CashMovementInput } from './ledger/ledger-inputs';
import type { LedgerPeriod } from './ledger/ledger-lines';
import type { SnapshotArtistAccountsRepository } from './ledger/snapshot-artist-accounts-repository';
import type { SnapshotLedgerBookRepository } from './ledger/snapshot-ledger-book-repository';
import type { HttpReceiptsRepository } from './receipts/http-receipts-repository';
import type { ReceiptRequest } from './receipts/receipt-requests';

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

export class GetLocalMovementsReportUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  execute(companyId: string, from: string, to: string) {
    return this.book.getLocalReport(companyId, from, to);
  }
}

export class SyncMovementsReportUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  execute(companyId: string, from: string, to: string) {
    return this.book.syncReport(companyId, from, to);
  }
}

export class GetLocalBusinessLinesUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  execute(companyId: string, period: LedgerPeriod, from: string, to: string) {
    return this.book.getLocalBusinessLines(companyId, period, from, to);
  }
}

export class SyncBusinessLinesUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  execute(companyId: string, period: LedgerPeriod, from: string, to: string) {
    return this.book.syncBusinessLines(companyId, period, from, to);
  }
}

export class CancelCashMovementUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  execute(
    companyId: string,
    kind: CashMovementInput['kind'],
    transactionId: string,
    today: string,
    key: string,
  ) {
    return this.book.cancelCashMovement(companyId, kind, transactionId, today, key);
  }
}

export class GetLocalRecurringUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  execute(companyId: string) {
    return this.book.getLocalRecurring(companyId);
  }
}

export class SyncRecurringUseCase {
  constructor(private readonly book: SnapshotLedgerBookRepository) {}

  execute(companyId: string) {
    return this.book.syncRecurring(companyId);
  }
}

export class GetLocalArtistAccountUseCase {
  constructor(private readonly accounts: SnapshotArtistAccountsRepository) {}

  execute(companyId: string, employeeId: string, month: string) {
    return this.accounts.getLocalArtist(companyId, employeeId, month);
  }
}

export class GetArtistBalanceUseCase {
  constructor(private readonly accounts: SnapshotArtistAccountsRepository) {}

  execute(companyId: string, employeeId: string) {
    return this.accounts.balance(companyId, employeeId);
  }
}

export class SyncArtistAccountUseCase {
  constructor(private readonly accounts: SnapshotArtistAccountsRepository) {}

  execute(companyId: string, employeeId: string, date: string, month: string) {
    return this.accounts.syncArtist(companyId, employeeId, date, month);
  }
}

export class CancelEmployeeMovementUseCase {
  constructor(private readonly accounts: SnapshotArtistAccountsRepository) {}

  execute(companyId: string, transactionId: string, today: string, key: string) {
    return this.accounts.cancelEmployeeMovement(companyId, transactionId, today, key);
  }
}

export class GetReceiptLinkUseCase {
  constructor(private readonly receipts: HttpReceiptsRepository) {}

  execute(companyId: string, request: ReceiptRequest, companyName: string) {
    return this.receipts.receiptLink(companyId, request, companyName);
  }
}
