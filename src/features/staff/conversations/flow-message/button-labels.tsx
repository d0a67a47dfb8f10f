import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { BUTTON_LABEL_MAX, MAX_BUTTONS } from '#/modules/conversations';
import { Badge } from '#/ui/business/badge';
import { BusinessField } from '#/ui/business/business-field';
import { LabelledField } from '#/ui/business/labelled-field';
import { IconButton } from '#/ui/kit/icon-button';
import { TextButton } from '#/ui/kit/text-button';

interface ButtonLabelsProps {
  labels: readonly string[];
  onChange: (labels: string[]) => void;
  editable: boolean;
}

/** What clients may answer, numbered as they will see it. */
export function ButtonLabels({ labels, onChange, editable }: ButtonLabelsProps) {
  const t = useT();
  const placeholder = t('quorvane.conversations.flows.button-placeholder');
  return (
    <LabelledField
      label={t('quorvane.conversations.flows.buttons', { n: MAX_BUTTONS, max: BUTTON_LABEL_MAX })}
      hint={t('quorvane.conversations.flows.buttons-hint')}
    >
      {labels.map((label, index) => (
        <View key={index} style={styles.row}>
          <Badge label={String(index + 1)} />
          <View style={styles.input}>
            <BusinessField
              aria-label={`${placeholder} ${index + 1}`}
              placeholder={placeholder}
              value={label}
              onChangeText={(text) => onChange(labels.map((other, at) => (at === index ? text : other)))}
              maxLength={BUTTON_LABEL_MAX}
              editable={editable}
              testID={`flow-button-${index}`}
            />
          </View>
          {editable && labels.length > 1 && (
            <IconButton
              icon="close"
              label={t('quorvane.conversations.flows.remove-button')}
              onPress={() => onChange(labels.filter((_, at) => at !== index))}
              testID={`flow-button-remove-${index}`}
            />
          )}
        </View>
      ))}
      {editable && labels.length < MAX_BUTTONS && (
        <View style={styles.add}>
          <TextButton
            title={t('quorvane.conversations.flows.add-button')}
            onPress={() => onChange([...labels, ''])}
            testID="flow-button-add"
          />
        </View>
      )}
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  input: { flex: 1 },
  add: { alignItems: 'flex-start', paddingVertical: 10 },
});
