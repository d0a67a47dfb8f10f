import { useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

const SPINNER_AFTER_MS = 500;

/** Stands for the app while it starts. A fast start shows no spinner. */
export function StartupPlaceholder() {
  const styles = useStyles();
  const colors = useColors();
  const [isSlow, setSlow] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SPINNER_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.screen} testID="startup-placeholder">
      {isSlow && <ActivityIndicator color={colors.textMuted} testID="startup-spinner" />}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.bg },
}));
