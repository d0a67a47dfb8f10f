import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { ShownArtist } from '#/queries/agenda/use-agenda-names';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { SideScroller } from '#/ui/layout/side-scroller';
import { spacing } from '#/ui/theme/scales';

interface ArtistChipsProps extends Omit<ComponentProps<typeof ChoiceChips<string>>, 'options'> {
  artists: readonly ShownArtist[];
  /** What else can be chosen; it stands before the artists. */
  others?: ComponentProps<typeof ChoiceChips<string>>['options'];
  /** Nobody works there whom one could choose, and it says so. */
  hasNone?: boolean;
}

/** Chooses an artist. The row reaches to the edges of its screen, so that one can see that it goes on. */
export function ArtistChips({ artists, others = [], hasNone = false, ...choice }: ArtistChipsProps) {
  const t = useT();
  if (hasNone && artists.length === 0)
    return <AppText tone="secondary">{t('quorvane.cash.artists.empty')}</AppText>;
  const options = artists.map(({ id, name, color }) => ({
    value: id,
    label: name ?? t('quorvane.agenda.artist'),
    color,
  }));
  return (
    <View style={styles.edgeToEdge}>
      <SideScroller contentContainerStyle={styles.chips}>
        <ChoiceChips {...choice} options={[...others, ...options]} />
      </SideScroller>
    </View>
  );
}

const styles = StyleSheet.create({
  edgeToEdge: { marginHorizontal: -spacing.lg },
  chips: { paddingHorizontal: spacing.lg, paddingVertical: spacing.xs },
});
