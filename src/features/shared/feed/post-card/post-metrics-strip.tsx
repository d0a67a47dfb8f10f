import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { PostMetrics } from '#/modules/feed';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

/** What came of a post, for the company that published it. */
export function PostMetricsStrip({ metrics }: { metrics: PostMetrics }) {
  const t = useT();
  const styles = useStyles();
  const { postId, likes, saves, views, viewers } = metrics;
  return (
    <View
      accessible
      aria-label={t('quorvane.post.metrics-a11y', { likes, saves, views, n: viewers })}
      style={styles.strip}
      testID={`post-metrics-${postId}`}
    >
      <Metric icon="heart-outline" value={likes} />
      <Metric icon="bookmark-outline" value={saves} />
      <Metric icon="eye-outline" value={views} />
      <AppText variant="small" tone="secondary" style={styles.viewers}>
        {t(viewers === 1 ? 'quorvane.post.metrics-person' : 'quorvane.post.metrics-people', { n: viewers })}
      </AppText>
    </View>
  );
}

function Metric({ icon, value }: { icon: ComponentProps<typeof Ionicons>['name']; value: number }) {
  const styles = useStyles();
  const { textSecondary } = useColors();
  return (
    <View style={styles.metric}>
      <Ionicons name={icon} size={16} color={textSecondary} />
      <AppText variant="small" tone="secondary" bold>
        {value}
      </AppText>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: spacing.lg,
    rowGap: spacing.xs,
    paddingHorizontal: spacing.lg,
    marginBottom: spacing.md,
    paddingVertical: spacing.md,
    backgroundColor: colors.surfaceMuted,
  },
  metric: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  viewers: { marginLeft: 'auto' },
}));
