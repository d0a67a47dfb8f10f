/** Money that moves between the business and an artist, in the order in which screens offer it. */
export const EMPLOYEE_MOVEMENT_KINDS = [
  /** The business pays what it owes. */
  'repayment',
  'loan',
  /** The artist pays a loan back. */
  'artistReturnsCash',
  /** A loan is taken off what the business owes: no money moves. */
  'offsetCommission',
] as const;

export type EmployeeMovementKind = (typeof EMPLOYEE_MOVEMENT_KINDS)[number];

export const EMPLOYEE_MOVEMENT_CODE: Record<EmployeeMovementKind, number> = {
  loan: 0,
  repayment: 1,
  artistReturnsCash: 2,
  offsetCommission: 3,
};

export function movementNeedsPayment(kind: EmployeeMovementKind): boolean {
  return kind !== 'offsetCommission';
}

/** All that is owed, for whoever pays it; null when the kind settles nothing. */
export function suggestedAmount(kind: EmployeeMovementKind, balance: number | null): number | null {
  if (balance === null || kind === 'loan') return null;
  const owed = kind === 'repayment' ? balance : -balance;
  return owed > 0 ? owed : null;
}
