import { useEffect, useState } from 'react';
import { ActivityIndicator, type ColorValue, StyleSheet, View, type ViewProps } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useColors } from '#/ui/theme/use-colors';

interface LoadingProps extends Pick<ViewProps, 'style' | 'testID'> {
  /** 0 where it takes the place of something that was pressed. */
  afterMs?: number;
  color?: ColorValue;
  /** Among other things in a row, no larger than it is. */
  inline?: boolean;
}

/** Stands in the middle of where something will be. What is stored on the device comes before it would show. */
export function Loading({ afterMs = 300, color, inline = false, style, testID }: LoadingProps) {
  const t = useT();
  const { textMuted } = useColors();
  const [isSlow, setSlow] = useState(afterMs === 0);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), afterMs);
    return () => clearTimeout(timer);
  }, [afterMs]);
  return (
    <View style={[!inline && styles.middle, style]}>
      {isSlow && (
        <ActivityIndicator
          // Phones' spinners know no `aria-label`.
          accessibilityLabel={t('quorvane.common.one-moment')}
          color={color ?? textMuted}
          testID={testID}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
