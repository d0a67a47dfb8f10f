import { agendaScope, can, hasFullService, moduleOn } from './permission-model';
import { type CompanySession, ModuleCode, Permission } from './types';

export type CashAccessFlags = ReturnType<typeof cashAccess>;

const SCREENS = new Map<string, keyof CashAccessFlags>([
  ['caja', 'tab'],
  ['cobros', 'billing'],
  ['cobro', 'billing'],
  ['artistas', 'readPayments'],
  ['artista', 'readPayments'],
  ['movimiento-artista', 'writePayments'],
  ['gastos', 'readExpenses'],
  ['gasto', 'writeExpenses'],
  ['recurrentes', 'readExpenses'],
  ['recurrente', 'writeExpenses'],
  ['movimientos', 'readBook'],
  ['mis-ganancias', 'mine'],
]);

/** What of the cash side exists for the person. */
export function cashAccess(session: CompanySession | null, companyId: string) {
  const may = (code: Permission) => can(session, companyId, code);
  const close = may(Permission.LedgerCashRegisterClose);
  const billing = may(Permission.LedgerBillingManage) && agendaScope(session, companyId) === 'company';
  const readBook = may(Permission.LedgerTransactionsRead);
  const writeBook = readBook && may(Permission.LedgerTransactionsCreate);
  // The artists come with the agenda.
  const payments = moduleOn(session, ModuleCode.Payments) && agendaScope(session, companyId) !== null;
  const expenses = moduleOn(session, ModuleCode.Expenses);
  const mine = hasFullService(session, companyId) && Boolean(session?.employeeId);
  return {
    tab: billing || readBook || close || mine,
    /** Whether the person opens the register's day, and so meets the gate that asks for it. */
    gate: may(Permission.LedgerCashRegisterOpen),
    close,
    reopen: may(Permission.LedgerCashRegisterReopen),
    billing,
    readBook,
    writeBook,
    readPayments: readBook && payments,
    writePayments: writeBook && payments,
    readExpenses: readBook && expenses,
    writeExpenses: writeBook && expenses,
    /** The person's own earnings. */
    mine,
  };
}

/** Whether a screen of the cash tab may open; one that is not listed never does. */
export function canOpenCashScreen(routeName: string, flags: CashAccessFlags): boolean {
  const flag = SCREENS.get(routeName);
  return flag !== undefined && flags[flag];
}
