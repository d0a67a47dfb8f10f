import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { GeoCellResolution } from '#/modules/companies';
import { openLocationSettings } from '#/platform/location-settings';
import { AppText } from '#/ui/kit/app-text';
import { TextButton } from '#/ui/kit/text-button';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface GlobalFeedNoticeProps {
  reason: 'nothing-nearby' | 'no-location';
  resolution: GeoCellResolution | undefined;
  km: number | '';
  /** Asks for the location. */
  onRequest: () => void;
  requesting: boolean;
}

/** Says why the posts come from everywhere, and lets people change it. */
export function GlobalFeedNotice({ reason, resolution, km, onRequest, requesting }: GlobalFeedNoticeProps) {
  const t = useT();
  const styles = useStyles();
  const { textSecondary } = useColors();
  const { text, link } = contentOf();
  return (
    <View style={styles.notice} testID="discover-global-notice">
      <Ionicons aria-hidden name="location-outline" size={22} color={textSecondary} />
      <View style={styles.column}>
        <AppText variant="small" tone="secondary" style={styles.text}>
          {text}
        </AppText>
        {link && (
          <View style={styles.link}>
            <TextButton {...link} disabled={requesting} />
          </View>
        )}
      </View>
    </View>
  );

  function contentOf() {
    if (reason === 'nothing-nearby') return { text: t('quorvane.discover.global-nothing-nearby', { km }) };
    const enable = { onPress: onRequest, testID: 'discover-enable-location' };
    if (resolution?.status === 'unavailable') {
      return {
        text: t('quorvane.discover.location-unavailable'),
        link: { title: t('quorvane.common.try-again'), ...enable },
      };
    }
    const text = t('quorvane.discover.global-no-location');
    if (resolution?.status !== 'denied') {
      return { text, link: { title: t('quorvane.discover.location-enable'), ...enable } };
    }
    if (!openLocationSettings) return { text: t('quorvane.discover.location-blocked') };
    return {
      text,
      link: {
        title: t('quorvane.discover.location-settings'),
        onPress: openLocationSettings,
        testID: 'discover-open-settings',
      },
    };
  }
}

const useStyles = makeStyles((colors) => ({
  notice: {
    flexDirection: 'row',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginVertical: spacing.sm,
    padding: spacing.md,
    borderRadius: radii.md,
    backgroundColor: colors.surfaceMuted,
  },
  column: { flex: 1, gap: spacing.sm },
  text: { lineHeight: 19 },
  link: { alignItems: 'flex-start' },
}));
