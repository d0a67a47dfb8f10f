import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { toggleSelection } from '#/core/toggle-selection';
import { type AgendaFilter, type EntryType, NO_FILTER } from '#/modules/agenda';
import type { ShownArtist } from '#/queries/agenda/use-agenda-names';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { BottomSheet } from '#/ui/kit/bottom-sheet';
import { Chip } from '#/ui/kit/chip';
import { Switch } from '#/ui/kit/switch';
import { TextButton } from '#/ui/kit/text-button';
import { SideScroller } from '#/ui/layout/side-scroller';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface AgendaFilterSheetProps {
  visible: boolean;
  filter: AgendaFilter;
  /** Those to choose from. */
  artists: readonly ShownArtist[];
  showTypes: boolean;
  /** Each change applies at once. */
  onChange: (filter: AgendaFilter) => void;
  onClose: () => void;
}

export function AgendaFilterSheet(props: AgendaFilterSheetProps) {
  const { visible, filter, artists, showTypes, onChange, onClose } = props;
  const t = useT();
  const { calendar, onPrimary } = useColors();
  const chosen = filter.artists ?? [];
  const toggleArtist = (id: string) => {
    const next = toggleSelection(chosen, id);
    onChange({ ...filter, artists: next.length > 0 ? next : null });
  };
  const toggleType = (type: EntryType, isShown: boolean) => {
    const types = filter.types.filter((other) => other !== type);
    if (isShown) types.push(type);
    // Something always shows.
    if (types.length > 0) onChange({ ...filter, types });
  };
  return (
    <BottomSheet
      visible={visible}
      label={t('quorvane.agenda.filter.title')}
      onClose={onClose}
      testID="agenda-filter-sheet"
    >
      <View style={styles.line}>
        <AppText role="heading" variant="title">
          {t('quorvane.agenda.filter.title')}
        </AppText>
        <TextButton
          title={t('quorvane.agenda.filter.clear')}
          onPress={() => onChange(NO_FILTER)}
          testID="agenda-filter-clear"
        />
      </View>
      <ScrollView style={styles.body} contentContainerStyle={styles.sections}>
        {artists.length > 0 && (
          <>
            <SectionTitle title={t('quorvane.agenda.filter.artists')} />
            <SideScroller style={styles.scroller} contentContainerStyle={styles.chips}>
              <Chip
                label={t('quorvane.agenda.filter.all')}
                selected={filter.artists === null}
                onPress={() => onChange({ ...filter, artists: null })}
                testID="agenda-filter-all"
              />
              {artists.map(({ id, name, color }) => (
                <Chip
                  key={id}
                  label={name ?? t('quorvane.agenda.artist')}
                  color={color}
                  selected={chosen.includes(id)}
                  onPress={() => toggleArtist(id)}
                  testID={`agenda-filter-artist-${id}`}
                />
              ))}
            </SideScroller>
          </>
        )}
        {showTypes && (
          <>
            <SectionTitle title={t('quorvane.agenda.filter.show')} />
            <BusinessCard rows>
              {TYPES.map(({ type, label, color, testID }) => (
                <BusinessRow
                  key={type}
                  title={t(label)}
                  left={<View style={[styles.dot, { backgroundColor: calendar[color] }]} />}
                  right={
                    <Switch
                      label={t(label)}
                      value={filter.types.includes(type)}
                      onChange={(isShown) => toggleType(type, isShown)}
                      testID={testID}
                    />
                  }
                />
              ))}
            </BusinessCard>
          </>
        )}
      </ScrollView>
      <BusinessButton
        title={t('quorvane.common.done')}
        icon={<Ionicons name="checkmark" size={20} color={onPrimary} />}
        onPress={onClose}
        testID="agenda-filter-done"
      />
    </BottomSheet>
  );
}

const TYPES = [
  {
    type: 'appointment',
    label: 'quorvane.agenda.filter.appointments',
    color: 'appointment',
    testID: 'agenda-filter-appointments',
  },
  {
    type: 'off',
    label: 'quorvane.agenda.filter.days-off',
    color: 'dayOff',
    testID: 'agenda-filter-days-off',
  },
] as const;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  // Both to the edges of the sheet.
  body: { flexGrow: 0, marginHorizontal: -spacing.lg },
  sections: { gap: spacing.md, paddingHorizontal: spacing.lg },
  scroller: { marginHorizontal: -spacing.lg },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: 5 },
  dot: { width: 10, height: 10, borderRadius: radii.pill },
});
