/*
 * Wires up the cash module: it builds one set of repositories over the HTTP clients and the row
 * store, then hands them to the use cases that it returns as a plain object. The repositories
 * split the work into register days, charges, unbilled visits, the ledger book, artist accounts
 * and receipts, and a use case works through one of them. Charging, completing bookings and the
 * cash gate also reach into the agenda module, whose use cases come in as a parameter. Callers see
 * only use cases, because the repositories stay local to the function.
 */
import type { Infrastructure } from '#/core/infrastructure';
import { Snapshots } from '#/core/sync/snapshots';
import type { createAgendaModule } from '#/modules/agenda';

import { ChargeVisitUseCase } from './charges/charge-visit-use-case';
import { CompleteBookingsUseCase } from './charges/complete-bookings-use-case';
import { DeltaBillingRepository } from './charges/delta-billing-repository';
import { DeltaUnbilledVisitsRepository } from './charges/delta-unbilled-visits-repository';
import { GetChargeMessagesUseCase } from './charges/get-charge-messages-use-case';
import { CheckCashGateUseCase } from './gate/check-cash-gate-use-case';
import { AddCashMovementUseCase } from './ledger/add-cash-movement-use-case';
import { LedgerCollections } from './ledger/ledger-collections';
import { RegisterEmployeeMovementUseCase } from './ledger/register-employee-movement-use-case';
import { SaveRecurringUseCase } from './ledger/save-recurring-use-case';
import { SnapshotArtistAccountsRepository } from './ledger/snapshot-artist-accounts-repository';
import { SnapshotLedgerBookRepository } from './ledger/snapshot-ledger-book-repository';
import { HttpReceiptsRepository } from './receipts/http-receipts-repository';
import { SendStatementWhatsAppUseCase } from './receipts/send-statement-whats-app-use-case';
import { CloseRegisterDayUseCase } from './register/close-register-day-use-case';
import { GetRegisterDayUseCase } from './register/get-register-day-use-case';
import { HttpCashRegisterRepository } from './register/http-cash-register-repository';
import { OpenCashRegisterUseCase } from './register/open-cash-register-use-case';
import {
  CancelCashMovementUseCase,
  CancelChargeUseCase,
  CancelEmployeeMovementUseCase,
  GetArtistBalanceUseCase,
  GetChargeStatusUseCase,
  GetLocalArtistAccountUseCase,
  GetLocalBusinessLinesUseCase,
  GetLocalCashGateUseCase,
  GetLocalChargeStatusesUseCase,
  GetLocalMovementsReportUseCase,
  GetLocalRecurringUseCase,
  GetLocalUnbilledVisitsUseCase,
  GetReceiptLinkUseCase,
  GetUnbilledVisitsSyncedAtUseCase,
  ReopenCashRegisterUseCase,
  SyncArtistAccountUseCase,
  SyncBusinessLinesUseCase,
  SyncChargeStatusesUseCase,
  SyncMovementsReportUseCase,
  SyncRecurringUseCase,
  SyncUnbilledVisitsUseCase,
} from './use-cases';

/**
 * Each call builds its own repositories and use cases, so whatever they hold in memory is shared
 * only by callers that use the same returned object. The agenda module has to exist first, since
 * its use cases are taken from the second parameter. Both parameters are narrowed with Pick: a new
 * dependency has to be added to the list of names here before the code below can use it.
 */
export function createCashModule(
  {
    ledgerHttpClient,
    staffHttpClient,
    rowStore,
    ledgerBaseUrl,
  }: Pick<Infrastructure, 'ledgerHttpClient' | 'staffHttpClient' | 'rowStore' | 'ledgerBaseUrl'>,
  agenda: Pick<
    ReturnType<typeof createAgendaModule>,
    'syncAgendaBookingsUseCase' | 'getBookingDetailUseCase' | 'setLocalBookingUseCase'
  >,
) {
  // One instance serves the register, the ledger book and the artist accounts, so these three keep
  // their snapshots through the same object over the same row store.
  const snapshots = new Snapshots(rowStore);
  const register = new HttpCashRegisterRepository(ledgerHttpClient, snapshots);
  // Needs both HTTP clients, unlike the other repositories, which take one. The gate, the charge
  // status use cases, charging and completing bookings share this instance.
  const billing = new DeltaBillingRepository(ledgerHttpClient, staffHttpClient, rowStore);
  const unbilledVisits = new DeltaUnbilledVisitsRepository(staffHttpClient, rowStore);
  // Created before the book and the artist accounts because both take it: the two work on the same
  // collections instead of each holding its own.
  const ledgerLists = new LedgerCollections(ledgerHttpClient, rowStore);
  const book = new SnapshotLedgerBookRepository(ledgerHttpClient, snapshots, ledgerLists);
  const artistAccounts = new SnapshotArtistAccountsRepository(ledgerHttpClient, snapshots, ledgerLists);
  // Gets the base URL besides the client, and neither the row store nor the snapshots: nothing
  // local is handed to it.
  const receipts = new HttpReceiptsRepository(ledgerHttpClient, ledgerBaseUrl);
  // Built ahead of the returned object because it is used twice: callers get it directly, and
  // charging a visit receives the same instance.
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
    chargeVisitUseCase: new ChargeVisitUseCase(billing, agenda, completeBookingsUseCase),
    completeBookingsUseCase,
    cancelChargeUseCase: new CancelChargeUseCase(billing),
    getLocalMovementsReportUseCase: new GetLocalMovementsReportUseCase(book),
    syncMovementsReportUseCase: new SyncMovementsReportUseCase(book),
    getLocalBusinessLinesUseCase: new GetLocalBusinessLinesUseCase(book),
    syncBusinessLinesUseCase: new SyncBusinessLinesUseCase(book),
    addCashMovementUseCase: new AddCashMovementUseCase(book),
    cancelCashMovementUseCase: new CancelCashMovementUseCase(book),
    getLocalRecurringUseCase: new GetLocalRecurringUseCase(book),
    syncRecurringUseCase: new SyncRecurringUseCase(book),
    saveRecurringUseCase: new SaveRecurringUseCase(book),
    getLocalArtistAccountUseCase: new GetLocalArtistAccountUseCase(artistAccounts),
    syncArtistAccountUseCase: new SyncArtistAccountUseCase(artistAccounts),
    getArtistBalanceUseCase: new GetArtistBalanceUseCase(artistAccounts),
    registerEmployeeMovementUseCase: new RegisterEmployeeMovementUseCase(artistAccounts),
    cancelEmployeeMovementUseCase: new CancelEmployeeMovementUseCase(artistAccounts),
    getReceiptLinkUseCase: new GetReceiptLinkUseCase(receipts),
    sendStatementWhatsAppUseCase: new SendStatementWhatsAppUseCase(receipts),
  };
}
