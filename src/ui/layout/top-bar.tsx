import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { BackArrow } from './back-arrow';
import { FORM_MAX_WIDTH } from './centered-screen';
import { usePageTitle } from './use-page-title';

interface TopBarProps {
  title: string;
  /** Left out on a tab's first screen, which has nothing to go back to. */
  backTestID?: string;
  /** For a screen that may have nothing beneath it. */
  onBack?: () => void;
  right?: ReactNode;
}

/** The title of a screen, and the way back. */
export function TopBar({ title, backTestID, onBack, right }: TopBarProps) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  usePageTitle(title);
  return (
    <View style={[styles.bar, { marginTop: insets.top }]}>
      <View style={styles.side}>
        {backTestID && <BackArrow size={26} onPress={onBack} testID={backTestID} />}
      </View>
      <Text role="heading" numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <View style={[styles.side, styles.right]}>{right}</View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  bar: {
    width: '100%',
    // As wide as the column below it.
    maxWidth: FORM_MAX_WIDTH,
    minHeight: 48,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.md,
  },
  side: { width: 40 },
  right: { alignItems: 'flex-end' },
  title: { flex: 1, fontSize: 18, fontWeight: '800', textAlign: 'center', color: colors.text },
}));
