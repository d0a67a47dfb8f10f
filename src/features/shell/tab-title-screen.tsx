import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { AppText } from '#/ui/kit/app-text';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface TabTitleScreenProps {
  /** Names the page. */
  title: TranslationKey;
  /** Stands in the title's place. */
  heading?: ReactElement;
}

/** A tab's first screen as long as its feature isn't there: its stack needs one to open. */
export function TabTitleScreen({ title, heading }: TabTitleScreenProps) {
  const t = useT();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  usePageTitle(t(title));
  return (
    <View style={[styles.screen, { paddingTop: insets.top + spacing.lg }]}>
      {heading ?? (
        <AppText role="heading" variant="display">
          {t(title)}
        </AppText>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, paddingHorizontal: spacing.lg, backgroundColor: colors.bg },
}));
