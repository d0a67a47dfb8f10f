import { useT } from '#/core/texts/use-t';
import { ClientSheet } from '#/ui/business/client-sheet';

import { CloseDayPanel, type CloseDayPanelProps } from './close-day-panel';

interface CloseDaySheetProps extends CloseDayPanelProps {
  visible: boolean;
  onClose: () => void;
}

/** Closes a day of the register on top of another screen. */
export function CloseDaySheet({ visible, onClose, onClosed, ...panel }: CloseDaySheetProps) {
  const t = useT();
  return (
    <ClientSheet
      visible={visible}
      title={t('quorvane.finance.close.title')}
      onClose={onClose}
      cancelTestID="close-cash-cancel"
      testID="close-cash-sheet"
    >
      <CloseDayPanel
        {...panel}
        onClosed={() => {
          onClose();
          onClosed?.();
        }}
      />
    </ClientSheet>
  );
}
