import { useT } from '#/core/texts/use-t';
import { BusinessButton } from '#/ui/business/business-button';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { FailureText } from '#/ui/kit/failure-text';

import { teamErrorKey } from './team-error-key';

interface TeamSheetFooterProps {
  /** Why the last try failed. */
  error: Error | null;
  isBusy: boolean;
  /** False for those who may only look. */
  onSave: (() => void) | false;
  onClose: () => void;
  /** Begins the test ids of the buttons. */
  testID: string;
}

export function TeamSheetFooter({ error, isBusy, onSave, onClose, testID }: TeamSheetFooterProps) {
  const t = useT();
  return (
    <>
      {error && <FailureText>{t(teamErrorKey(error))}</FailureText>}
      {onSave ? (
        <SheetButtons
          busy={isBusy}
          label={t('quorvane.team.save')}
          onCancel={onClose}
          onSave={onSave}
          testID={testID}
        />
      ) : (
        <BusinessButton
          variant="secondary"
          title={t('quorvane.common.cancel')}
          disabled={isBusy}
          onPress={onClose}
          testID={`${testID}-cancel`}
        />
      )}
    </>
  );
}
