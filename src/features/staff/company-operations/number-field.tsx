import { View } from 'react-native';

import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { BusinessField } from '#/ui/business/business-field';
import { LabelledField } from '#/ui/business/labelled-field';
import { useNumberText } from '#/ui/business/use-number-text';
import { parseMoneyInput } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';

interface NumberFieldProps {
  label: string;
  /** Left out where the label stands above already. */
  hasLabel?: boolean;
  value: number | null;
  onChange: (value: number | null) => void;
  /** What is counted. */
  unit: string;
  placeholder: string;
  error: string | null;
  testID: string;
}

/** Takes a number, or none. */
export function NumberField(props: NumberFieldProps) {
  const { label, hasLabel = true, value, onChange, unit, placeholder, error, testID } = props;
  const styles = useStyles();
  const { numberFormat } = useFormMoney();
  const [text, setText] = useNumberText(value, numberFormat);
  return (
    <LabelledField label={hasLabel ? label : undefined} error={error}>
      <View style={styles.row}>
        <BusinessField
          aria-label={`${label} (${unit})`}
          value={text}
          onChangeText={(typed) => {
            setText(typed);
            onChange(parseMoneyInput(typed, numberFormat));
          }}
          format={numberFormat}
          placeholder={placeholder}
          maxLength={9}
          style={[styles.input, error !== null && styles.invalid]}
          testID={testID}
        />
        <AppText tone="secondary">{unit}</AppText>
      </View>
    </LabelledField>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  input: { width: 120 },
  invalid: { borderColor: colors.danger },
}));
