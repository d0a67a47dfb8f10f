import type { AlertChannel, AlertPreference, AlertPreferenceChange } from './types';

/** What may not be switched stays as it is. */
export function applyChange(
  list: readonly AlertPreference[],
  { id, channel, enabled }: AlertPreferenceChange,
): AlertPreference[] {
  return list.map((preference) => {
    if (preference.id !== id) return preference;
    if (channel === undefined) return preference.canDisable ? { ...preference, enabled } : preference;
    return {
      ...preference,
      channels: preference.channels.map((other) =>
        other.channel === channel && other.availability === 'toggleable' ? { ...other, enabled } : other,
      ),
    };
  });
}

/** WhatsApp is stored and sent back, but not offered yet. */
export function visibleChannels({ channels }: Pick<AlertPreference, 'channels'>): AlertChannel[] {
  return channels.filter(
    ({ channel, availability }) => availability !== 'unavailable' && channel !== 'whatsapp',
  );
}

export function hasUnavailableChannel(list: readonly AlertPreference[]): boolean {
  return list.some(({ channels }) => channels.some(({ availability }) => availability === 'unavailable'));
}

/** The categories in the order in which each first appears. */
export function groupByCategory(
  list: readonly AlertPreference[],
): { category: string; items: AlertPreference[] }[] {
  const groups = new Map<string, AlertPreference[]>();
  for (const item of list) groups.set(item.category, [...(groups.get(item.category) ?? []), item]);
  return [...groups].map(([category, items]) => ({ category, items }));
}
