import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';

import { BusinessButton } from './business-button';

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
    <View style={styles.row}>
      <BusinessButton
        variant="secondary"
        title={t('quorvane.common.cancel')}
        disabled={busy}
        onPress={onCancel}
        testID={`${testID}-cancel`}
        style={styles.cancel}
      />
      <BusinessButton
        variant={danger ? 'danger' : 'primary'}
        title={label}
        disabled={disabled}
        loading={busy}
        onPress={onSave}
        testID={`${testID}-save`}
        style={styles.save}
      />
    </View>
  );
}

// What is done may take more words than leaving it. In large text it stands below.
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  cancel: { flexGrow: 2, minWidth: '38%' },
  save: { flexGrow: 3, flexBasis: '58%' },
});
