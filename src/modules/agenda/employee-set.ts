/** Null stands for everybody, an empty set for nobody. */
export type EmployeeSet = ReadonlySet<string> | null;

export function isNobody(employees: EmployeeSet): boolean {
  return employees?.size === 0;
}

/** Only everybody together are the whole business (null). */
export function hasEmployee(employees: EmployeeSet, employeeId: string | null): boolean {
  return employees === null || (employeeId !== null && employees.has(employeeId));
}
