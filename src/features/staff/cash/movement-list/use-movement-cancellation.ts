import { useState } from 'react';

import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { t } from '#/core/texts/t';
import { ledgerErrorKey } from '#/features/staff/cash/data/ledger-error-key';
import {
  useCancelCashMovement,
  useCancelEmployeeMovement,
} from '#/features/staff/cash/data/use-ledger-writes';
import type { CancelKind, LedgerLine } from '#/modules/cash';
import { showAlert } from '#/ui/kit/show-alert';

/**
 * Cancels movements, several at once if need be: gives `cancelling` and `onCancel` of a `MovementList`. With `saysWhy`,
 * a refusal tells its reason.
 */
export function useMovementCancellation(companyId: string, today: string, { saysWhy = false } = {}) {
  const [cancelling, setCancelling] = useState<ReadonlySet<string>>(new Set());
  const { mutateAsync: cancelEmployeeMovement } = useCancelEmployeeMovement(companyId);
  const { mutateAsync: cancelCashMovement } = useCancelCashMovement(companyId);

  const onCancel = async ({ transactionId }: LedgerLine, kind: CancelKind) => {
    setCancelling((ids) => new Set([...ids, transactionId]));
    const cancellation = { transactionId, today };
    try {
      await (kind === 'employee'
        ? cancelEmployeeMovement(cancellation)
        : cancelCashMovement({ ...cancellation, kind }));
    } catch (error) {
      // Told to try again, people would do so for nothing when a colleague has cancelled it.
      const wasCancelled = error instanceof HttpError && error.code === 'NOTHING_TO_CANCEL';
      const isKnown = saysWhy || wasCancelled || error instanceof UnknownOutcomeError;
      showAlert({ title: t(isKnown ? ledgerErrorKey(error) : 'quorvane.cash.save-failed') });
    }
    setCancelling((ids) => new Set([...ids].filter((id) => id !== transactionId)));
  };
  return { cancelling, onCancel };
}
