import { StyleSheet, View } from 'react-native';

import {
  type AlertPreference,
  type AlertPreferenceChange,
  visibleChannels,
} from '#/modules/alert-preferences';
import { AppText } from '#/ui/kit/app-text';
import { Switch } from '#/ui/kit/switch';
import { spacing } from '#/ui/theme/scales';

import { ChannelChip } from './channel-chip';

interface AlertRowProps {
  item: AlertPreference;
  onChange: (change: AlertPreferenceChange) => void;
}

export function AlertRow({ item, onChange }: AlertRowProps) {
  const { id, code, name, enabled } = item;
  const channels = enabled ? visibleChannels(item) : [];
  return (
    <View style={styles.row} testID={`alert-${code}`}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <AppText bold>{name}</AppText>
          <AppText variant="small" tone="tertiary">
            {item.description}
          </AppText>
        </View>
        {item.canDisable ? (
          <Switch
            label={name}
            value={enabled}
            onChange={(value) => onChange({ id, enabled: value })}
            testID={`alert-enabled-${code}`}
          />
        ) : null}
      </View>
      {channels.length > 0 ? (
        <View style={styles.channels}>
          {channels.map((channel) => (
            <ChannelChip
              key={channel.channel}
              code={code}
              channel={channel}
              onChange={(value) => onChange({ id, channel: channel.channel, enabled: value })}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 10, padding: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  channels: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
