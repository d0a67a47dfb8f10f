import { useT } from '#/core/texts/use-t';
import { useOpenReceipt } from '#/features/staff/cash/data/use-receipts';
import type { EmployeeMovementInput, EmployeeMovementResult } from '#/modules/cash';
import { useCompanySettings } from '#/queries/company-settings/use-company-settings';
import { showAlert } from '#/ui/kit/show-alert';

/** Says that a movement was written down, and offers the receipt of a payment. Ends when people have done with it. */
export function useTellOfMovement(companyId: string) {
  const t = useT();
  const { companyName } = useCompanySettings(companyId);
  const { mutateAsync: openReceipt, isPending: isOpeningReceipt } = useOpenReceipt(companyId, companyName);

  const tell = (
    { kind, employeeId, date }: EmployeeMovementInput,
    { transactionId, attachmentFailed }: EmployeeMovementResult,
  ) =>
    new Promise<void>((finish) => {
      const open = () => openReceipt({ kind: 'payment', transactionId, employeeId, date });
      const done = { text: t('quorvane.common.done'), onPress: finish };
      const receipt = {
        text: t('quorvane.cash.employee.receipt'),
        // The payment stands, whether it opens or not.
        onPress: () => void open().then(finish, finish),
      };
      showAlert({
        title: t('quorvane.cash.employee.saved'),
        message: attachmentFailed ? t('quorvane.cash.employee.attachment-failed') : undefined,
        buttons: kind === 'repayment' ? [receipt, { ...done, style: 'cancel' }] : [done],
        // Dismissed, it would leave people before the filled form of a payment that is made.
        mustAnswer: true,
      });
    });
  return { tell, isOpeningReceipt };
}
