import { View } from 'react-native';

import { Loading } from '#/ui/kit/loading';
import { useColors } from '#/ui/theme/use-colors';

/** Stands for the app while it starts. A fast start shows no spinner. */
export function StartupPlaceholder() {
  const { bg } = useColors();
  return (
    <View style={{ flex: 1, backgroundColor: bg }} testID="startup-placeholder">
      <Loading afterMs={500} testID="startup-spinner" />
    </View>
  );
}
