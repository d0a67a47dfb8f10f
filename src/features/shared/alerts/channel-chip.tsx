import { useT } from '#/core/texts/use-t';
import type { AlertChannel } from '#/modules/alert-preferences';
import { Chip } from '#/ui/kit/chip';

const ICONS = { push: 'notifications-outline', email: 'mail-outline', whatsapp: 'logo-whatsapp' } as const;

interface ChannelChipProps {
  /** The alert's. */
  code: string;
  channel: AlertChannel;
  onChange: (enabled: boolean) => void;
}

export function ChannelChip({
  code,
  channel: { channel, enabled, availability },
  onChange,
}: ChannelChipProps) {
  const t = useT();
  const label = t(`quorvane.alerts.channel.${channel}`);
  const isFixed = availability === 'always';
  return (
    <Chip
      role="switch"
      label={label}
      aria-label={isFixed ? t('quorvane.alerts.always-on', { channel: label }) : label}
      selected={enabled}
      disabled={isFixed}
      icon={ICONS[channel]}
      endIcon={isFixed ? 'lock-closed' : undefined}
      onPress={() => onChange(!enabled)}
      testID={`alert-channel-${code}-${channel}`}
    />
  );
}
