import { View } from 'react-native';

import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

import { useIsOnCard } from './card-surface';

interface BadgeProps {
  label: string;
  tone?: 'neutral' | 'primary' | 'good' | 'warning' | 'bad';
}

/** Tells the state of what it stands on. */
export function Badge({ label, tone = 'neutral' }: BadgeProps) {
  const styles = useStyles();
  const isOnCard = useIsOnCard();
  return (
    // In a line, the frame takes the place that the line gives it.
    <View>
      <View style={[styles.badge, styles[tone], tone === 'neutral' && isOnCard && styles.onCard]}>
        <Text style={[styles.label, styles[`${tone}Label`]]}>{label}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.sm,
    paddingVertical: 3,
    borderRadius: radii.pill,
  },
  label: { fontSize: 12, fontWeight: '700' },
  neutral: { backgroundColor: colors.surfaceAlt },
  onCard: { backgroundColor: colors.bg },
  neutralLabel: { color: colors.textSecondary },
  primary: { backgroundColor: colors.primary },
  primaryLabel: { color: colors.onPrimary },
  good: { backgroundColor: colors.successSoft },
  goodLabel: { color: colors.success },
  warning: { backgroundColor: colors.warningSoft },
  warningLabel: { color: colors.warningText },
  bad: { backgroundColor: colors.dangerSoft },
  badLabel: { color: colors.danger },
}));
