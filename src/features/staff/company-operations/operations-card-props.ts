import type { CompanyOperations, OperationsProblem } from '#/modules/company-operations';

export interface OperationsCardProps {
  value: CompanyOperations;
  /** Says what is wrong, if it is one of these. */
  errorOf: (...problems: OperationsProblem[]) => string | null;
  onChange: (changes: Partial<CompanyOperations>) => void;
}
