import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import type { AlertChannel } from '#/modules/alert-preferences';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

const ICONS = { push: 'notifications-outline', email: 'mail-outline', whatsapp: 'logo-whatsapp' } as const;

interface ChannelChipProps {
  /** The alert's. */
  code: string;
  channel: AlertChannel;
  label: string;
  onChange: (enabled: boolean) => void;
}

export function ChannelChip({ code, channel, label, onChange }: ChannelChipProps) {
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  const { enabled } = channel;
  const isFixed = channel.availability === 'always';
  const color = enabled ? colors.onPrimary : colors.text;
  return (
    <Pressable
      role="switch"
      aria-label={isFixed ? t('quorvane.alerts.always-on', { channel: label }) : label}
      aria-checked={enabled}
      disabled={isFixed}
      hitSlop={5}
      onPress={() => onChange(!enabled)}
      testID={`alert-channel-${code}-${channel.channel}`}
      style={[styles.chip, enabled && styles.on, isFixed && styles.fixed]}
    >
      <Ionicons name={ICONS[channel.channel]} size={16} color={color} />
      <Text style={[styles.label, { color }]}>{label}</Text>
      {isFixed ? <Ionicons name="lock-closed" size={12} color={color} /> : null}
    </Pressable>
  );
}

const useStyles = makeStyles((colors) => ({
  chip: {
    minHeight: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 17,
    paddingHorizontal: 14,
    backgroundColor: colors.bg,
  },
  on: { backgroundColor: colors.primary },
  fixed: { opacity: 0.6 },
  label: { fontSize: 14, fontWeight: '600' },
}));
