import { useT } from '#/core/texts/use-t';
import { FailureText } from '#/ui/kit/failure-text';

import { BusinessButton } from './business-button';
import { SheetButtons } from './sheet-buttons';

interface SheetFooterProps {
  /** Why the last try failed. */
  failure: string | null;
  busy: boolean;
  /** Says what is done. */
  label: string;
  /** False for those who may only look. */
  onSave: (() => void) | false;
  onClose: () => void;
  /** Begins the test ids of the buttons. */
  testID: string;
}

/** What a record's sheet ends with, also for those who can't change the record. */
export function SheetFooter({ failure, busy, label, onSave, onClose, testID }: SheetFooterProps) {
  const t = useT();
  return (
    <>
      {failure && <FailureText>{failure}</FailureText>}
      {onSave ? (
        <SheetButtons busy={busy} label={label} onCancel={onClose} onSave={onSave} testID={testID} />
      ) : (
        <BusinessButton
          variant="secondary"
          title={t('quorvane.common.cancel')}
          disabled={busy}
          onPress={onClose}
          testID={`${testID}-cancel`}
        />
      )}
    </>
  );
}
