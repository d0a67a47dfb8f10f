import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { fontSizes, spacing } from '#/ui/theme/scales';

import { Switch } from './switch';
import { Text } from './text';

export function SwitchRow(props: ComponentProps<typeof Switch>) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{props.label}</Text>
      <Switch {...props} />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    minHeight: 44,
  },
  label: { flex: 1, fontSize: fontSizes.body, color: colors.text },
}));
