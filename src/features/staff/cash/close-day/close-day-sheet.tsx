import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { useCashAccess } from '#/features/staff/cash/data/use-cash-access';
import { MoneyForm } from '#/queries/company-settings/money-form';
import { ClientSheet } from '#/ui/business/client-sheet';
import { showAlert } from '#/ui/kit/show-alert';

import { CloseDayPanel, type CloseDayPanelProps } from './close-day-panel';

interface CloseDaySheetProps extends Omit<CloseDayPanelProps, 'onClosed' | 'onClosedByOthers'> {
  visible: boolean;
  onClose: () => void;
}

/** Closes today's register on top of another screen, and says so. */
export function CloseDaySheet({ visible, onClose, ...panel }: CloseDaySheetProps) {
  const t = useT();
  const meetsGate = useCashAccess()?.access.gate;
  const closeWith = (outcome: TranslationKey) => {
    onClose();
    // The gate tells the same, and would hide the alert until the register is open again.
    if (!meetsGate) showAlert({ title: t(outcome) });
  };
  return (
    <ClientSheet
      visible={visible}
      title={t('quorvane.finance.close.title')}
      onClose={onClose}
      cancelTestID="close-cash-cancel"
      testID="close-cash-sheet"
    >
      <MoneyForm companyId={panel.companyId}>
        <CloseDayPanel
          {...panel}
          onClosed={() => closeWith('quorvane.finance.close.closed')}
          onClosedByOthers={() => closeWith('quorvane.cash.error.cash-register-already-closed')}
        />
      </MoneyForm>
    </ClientSheet>
  );
}
