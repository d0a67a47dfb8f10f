import type { PaymentMethod } from '#/modules/cash/records/payment-method';

import type { EmployeeMovementKind } from './employee-movements';
import type { RecurringExpense } from './ledger-schemas';

/** What the business pays or takes besides its services. */
export interface CashMovementInput {
  kind: 'expense' | 'income';
  /** The register's day. */
  date: string;
  amount: number;
  paymentMethod: PaymentMethod;
  description: string;
  /** Somebody else pays the expense: the register's cash stays as it is. */
  thirdPartyFunds: boolean;
}

export interface RecurringInput {
  description: string;
  amount: number;
  frequency: RecurringExpense['frequency'];
  /** When it is due for the first time; for one that exists, the next time. */
  dueDate: string;
  paymentMethod: PaymentMethod;
  /** A new one always is. */
  isActive: boolean;
}

export interface EmployeeMovementInput {
  employeeId: string;
  employeeName: string;
  /** The register's day. */
  date: string;
  amount: number;
  description: string;
  kind: EmployeeMovementKind;
  paymentMethod: PaymentMethod | null;
  /** Settles the artist's account on this day. */
  addCutoff: boolean;
}
