import { useT } from '#/core/texts/use-t';

import { BusinessButton } from './business-button';
import { ButtonRow } from './button-row';

interface SheetButtonsProps {
  /** What was asked for is being done. */
  busy: boolean;
  disabled?: boolean;
  /** Says what is done. */
  label: string;
  danger?: boolean;
  onCancel: () => void;
  onSave: () => void;
  /** Begins the test ids of the two: «-cancel» and «-save» follow. */
  testID: string;
}

/** The last line of a form in a `ClientSheet`. */
export function SheetButtons(props: SheetButtonsProps) {
  const { busy, disabled = false, label, danger = false, onCancel, onSave, testID } = props;
  const t = useT();
  return (
    <ButtonRow>
      <BusinessButton
        variant="secondary"
        title={t('quorvane.common.cancel')}
        disabled={busy}
        onPress={onCancel}
        testID={`${testID}-cancel`}
      />
      <BusinessButton
        variant={danger ? 'danger' : 'primary'}
        title={label}
        disabled={disabled}
        loading={busy}
        onPress={onSave}
        testID={`${testID}-save`}
      />
    </ButtonRow>
  );
}
